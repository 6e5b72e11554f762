import { firstScreen, LIMITS, sumOf } from '../../size.mjs'
import { CLIENT } from '../phone.mjs'

export const name = 'styles of the first screen'
export const unit = 'KB'
export const limit = LIMITS.styles

export const measure = () => sumOf(firstScreen(CLIENT).styles)
