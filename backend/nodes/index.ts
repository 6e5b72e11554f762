import './prices'
