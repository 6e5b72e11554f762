import './configuration'
import './organisation/login'
import './organisation/roleEditing'
import './webFiles'
import './workbench'

export { handle } from './http'
