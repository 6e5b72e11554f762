export const workbenchScreens = {
  home: () => import('./home/Home.vue'),
  basis: () => import('./basis/Basis.vue'),
  statistics: () => import('./statistics/Statistics.vue'),
  SetCommonFun: () => import('./commonFunctions/SetCommonFun.vue'),
  searchPage: () => import('./search/SearchPage.vue'),
  logQuery: () => import('./log/LogQuery.vue'),
  Message: () => import('./messages/Message.vue'),
  MessageMain: () => import('./messages/MessageMain.vue'),
  MessageList: () => import('./messages/MessageList.vue'),
  MessageDetail: () => import('./messages/MessageDetail.vue'),
}
