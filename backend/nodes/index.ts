import './prices'
import './reports'
