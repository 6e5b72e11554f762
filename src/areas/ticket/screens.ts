export const ticketScreens = {
  CustomEd: () => import('./cutting/CustomEd.vue'),
  ProcessingFlow: () => import('./overview/ProcessingFlow.vue'),
  WorkTicketList: () => import('./WorkTicketList.vue'),
}
