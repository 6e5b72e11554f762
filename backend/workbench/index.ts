import './homeMenus'
import './messages'
import './repairs'
import './tasks'
