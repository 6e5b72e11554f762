import './payments'
