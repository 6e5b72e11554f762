export const planScreens = {
  PriceInquiryList: () => import('./inquiries/PriceInquiryList.vue'),
  AddpriceInquiry: () => import('./inquiries/AddPriceInquiry.vue'),
  PriceInquiryDetail: () => import('./inquiries/PriceInquiryDetail.vue'),
}
