/**
 * Maps screen names to components that are loaded on first use. The keys are what navigate is
 * called with, so renaming one breaks its callers.
 */
export const planScreens = {
  PlanOrderList: () => import('./planOrders/PlanOrderList.vue'),
  AddPlanOrder: () => import('./planOrders/AddPlanOrder.vue'),
  PlanOrderDetail: () => import('./planOrders/PlanOrderDetail.vue'),
  RequestOrderList: () => import('./requests/RequestOrderList.vue'),
  RequestOrderDetail: () => import('./requests/RequestOrderDetail.vue'),
  PriceInquiryList: () => import('./inquiries/PriceInquiryList.vue'),
  AddpriceInquiry: () => import('./inquiries/AddPriceInquiry.vue'),
  PriceInquiryDetail: () => import('./inquiries/PriceInquiryDetail.vue'),
}

type AreaScreens = typeof planScreens
/**
 * Adds the keys to the shared Screens type, so a new entry above needs no second declaration.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
