import './needs'
import './purchases'
import './story'
