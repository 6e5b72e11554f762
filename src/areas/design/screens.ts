export const designScreens = {
  EditionList: () => import('./orders/EditionList.vue'),
  DesignOrderNodeDetail: () => import('./nodes/DesignOrderNodeDetail.vue'),
  designDetail: () => import('./detail/DesignDetail.vue'),
}
