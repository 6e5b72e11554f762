export const accountScreens = {
  login: () => import('./login/Login.vue'),
}
