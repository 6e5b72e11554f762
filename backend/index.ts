import './configuration'
import './organisation/login'
import './organisation/roleEditing'
import './warehouses/storehouses'
import './webFiles'
import './workbench'

export { handle } from './http'
