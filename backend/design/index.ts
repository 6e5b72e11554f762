import './samples'
