/**
 * Maps screen names to components that are loaded by dynamic import when first needed.
 */
export const ticketScreens = {
  CustomEd: () => import('./cutting/CustomEd.vue'),
  FormEd: () => import('./cutting/FormEd.vue'),
  EdDetail: () => import('./cut/EdDetail.vue'),
  ProcessingFlow: () => import('./overview/ProcessingFlow.vue'),
  scanCount: () => import('./scan/ScanCount.vue'),
  WorkTicketList: () => import('./WorkTicketList.vue'),
}

type AreaScreens = typeof ticketScreens
/**
 * Merges these names into `Screens`, so an entry added above is typed without further work.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
