export { default as RolePicker } from './roles/RolePicker.vue'
export { queryRoleList, type Role } from './roles/roles.api'
