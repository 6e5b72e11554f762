import Login from './login/Login.vue'

export const accountScreens = {
  // Every start leads here: it comes with the client instead of after it.
  login: async () => ({ default: Login }),
  roleManagement: () => import('./roles/RoleManagement.vue'),
  addRole: () => import('./roles/AddRole.vue'),
}
