import { menus } from './menus'
import { pictures } from './pictures'
import { signs } from './signs'

/** Everything that the first load does without. */
export const allIcons = { ...signs, ...menus, ...pictures }
