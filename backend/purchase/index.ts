import './approvals'
import './needs'
import './purchases'
import './story'
