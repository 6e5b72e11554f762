import './stockFlow'
