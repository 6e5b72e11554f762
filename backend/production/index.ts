import './orderTypes'
