import './orders'
import './orderTypes'
