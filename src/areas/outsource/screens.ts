export const outsourceScreens = {
  outsourceDetail: () => import('./detail/OutsourceDetail.vue'),
  outsourceProcess: () => import('./send/OutsourceProcess.vue'),
}
