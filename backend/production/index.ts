import './lists'
import './orderTypes'
import './saving'
import './story'
