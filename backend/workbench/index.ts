import './homeMenus'
import './log'
import './messages'
import './tasks'
