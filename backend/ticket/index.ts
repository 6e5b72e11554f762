import './adjusting'
import './cutting'
import './scanning'
import './story'
