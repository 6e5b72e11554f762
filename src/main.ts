import './kit/theme/theme.css'
