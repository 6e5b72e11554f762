import './configuration'
import './organisation/login'
import './organisation/roleEditing'
import './webFiles'

export { handle } from './http'
