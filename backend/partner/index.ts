import './clients'
