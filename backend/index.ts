import './configuration'
import './organisation/login'
import './webFiles'

export { handle } from './http'
