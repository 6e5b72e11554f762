export const ticketScreens = {
  CustomEd: () => import('./cutting/CustomEd.vue'),
  WorkTicketList: () => import('./WorkTicketList.vue'),
}
