/** The categories under which the system itself books money. */
export const ACCOUNT_ITEM = { OPENING_BALANCE: 1, GOODS: 2, TRANSFER: 10 } as const
