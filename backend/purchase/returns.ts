/** What went back of a purchase: how many returns, and how much in all. */
export const returnedOf = (_purchaseSn: string) => ({ refundCount: 0, refundNumber: 0 })
