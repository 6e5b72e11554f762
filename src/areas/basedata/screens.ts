export const basedataScreens = {
  sysConfig: () => import('./configuration/SysConfig.vue'),
}
