import Login from './login/Login.vue'

export const accountScreens = {
  // Every start leads here: it comes with the client instead of after it.
  login: async () => ({ default: Login }),
  forgetPassword: () => import('./recovery/ForgetPassword.vue'),
  resetPassword: () => import('./recovery/ResetPassword.vue'),
  registerInfo: () => import('./registration/RegisterInfo.vue'),
  otherInformation: () => import('./registration/OtherInformation.vue'),
  accountInfo: () => import('./profile/AccountInfo.vue'),
  corporateInfo: () => import('./profile/CorporateInfo.vue'),
  profile: () => import('./profile/Profile.vue'),
  exclusiveConsultant: () => import('./profile/ExclusiveConsultant.vue'),
  bindWX: () => import('./invitation/BindWX.vue'),
  Redirect: () => import('./profile/Redirect.vue'),
  roleManagement: () => import('./roles/RoleManagement.vue'),
  addRole: () => import('./roles/RoleEditor.vue'),
  staffManagement: () => import('./staff/StaffManagement.vue'),
  addStaff: () => import('./staff/StaffEditor.vue'),
  organizationManagement: () => import('./organisation/OrganizationManagement.vue'),
  viewDepartment: () => import('./organisation/ViewDepartment.vue'),
  organizationDetail: () => import('./organisation/OrganizationDetail.vue'),
  selectDepartment: () => import('./departments/SelectDepartment.vue'),
}

type AreaScreens = typeof accountScreens
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
