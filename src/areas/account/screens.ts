import Login from './login/Login.vue'

export const accountScreens = {
  // Every start leads here: it comes with the client instead of after it.
  login: async () => ({ default: Login }),
  roleManagement: () => import('./roles/RoleManagement.vue'),
  addRole: () => import('./roles/AddRole.vue'),
  staffManagement: () => import('./staff/StaffManagement.vue'),
  addStaff: () => import('./staff/AddStaff.vue'),
  organizationManagement: () => import('./organisation/OrganizationManagement.vue'),
  viewDepartment: () => import('./organisation/ViewDepartment.vue'),
  organizationDetail: () => import('./organisation/OrganizationDetail.vue'),
  selectDepartment: () => import('./departments/SelectDepartment.vue'),
}
