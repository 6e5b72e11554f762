import { firstScreen, LIMITS, sumOf } from '../../size.mjs'
import { CLIENT } from '../phone.mjs'

export const name = 'scripts of the first screen'
export const unit = 'KB'
export const limit = LIMITS.scripts

export const measure = () => sumOf(firstScreen(CLIENT).scripts)
