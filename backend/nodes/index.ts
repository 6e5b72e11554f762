import './prices'
import './reports'
import './statistics'
