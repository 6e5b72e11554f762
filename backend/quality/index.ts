import './repairs'
