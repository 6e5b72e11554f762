export { default as RolePicker } from './roles/RolePicker.vue'
export { queryRoleList, type Role } from './roles/roles.api'
export { PositionPicker, positions } from './positions/positions'
export type { Position } from './positions/positions.api'
