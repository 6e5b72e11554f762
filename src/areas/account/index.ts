import { defineAsyncComponent } from 'vue'

export { default as RolePicker } from './roles/RolePicker.vue'
export { queryRoleList } from './roles/roles.api'
export { PositionPicker, positions } from './positions/positions'
export type { Position } from './positions/positions.api'
export { StaffPicker } from './staff/staffPicker'
export { canDoTasks, type ChosenStaff } from './staff/chosenStaff'
export { staffNow } from './staff/staffNow'
export { DepartmentPicker, DepartmentsPicker } from './departments/departmentPicker'
export type { ChosenDepartment } from './departments/departmentTree'
export { queryStaffList } from './organisation.api'

/** For callers that open them in a popup of their own. */
export const StaffSelect = defineAsyncComponent(() => import('./staff/StaffSelect.vue'))
export const DepartmentSelect = defineAsyncComponent(() => import('./departments/DepartmentSelect.vue'))
export const BindWeChat = defineAsyncComponent(() => import('./invitation/BindWeChat.vue'))
export const BindWX = defineAsyncComponent(() => import('./invitation/BindWX.vue'))
export const WeChatBinding = defineAsyncComponent(() => import('./invitation/WeChatBinding.vue'))
