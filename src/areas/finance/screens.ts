/**
 * Maps the names of the finance screens to loaders, each of which imports its component when it is
 * called.
 */
export const financeScreens = {
  accountManagement: () => import('./accounts/AccountManagement.vue'),
  AccountFlow: () => import('./flow/AccountFlow.vue'),
  KeepAccounts: () => import('./bookkeeping/KeepAccounts.vue'),
  processingFactory: () => import('./statement/ProcessingFactory.vue'),
  billList: () => import('./statement/BillListScreen.vue'),
  receiveOrPay: () => import('./entries/ReceiveOrPay.vue'),
  PaymentOrder: () => import('./entries/PaymentOrder.vue'),
  AddAccount: () => import('./entries/AddAccount.vue'),
  AccountOrder: () => import('./entries/AccountOrder.vue'),
  FeeReimbursement: () => import('./expenses/FeeReimbursement.vue'),
  // This name and the next load the same form.
  AddExpense: () => import('./expenses/AddOrEditExpense.vue'),
  EditExpense: () => import('./expenses/AddOrEditExpense.vue'),
  ExpenseDetail: () => import('./expenses/ExpenseDetail.vue'),
  ExpensePayment: () => import('./bookkeeping/ExpensePayment.vue'),
}

type AreaScreens = typeof financeScreens
/**
 * Merges the keys above into the interface that navigation uses, so a screen added to the object
 * is known there without a second list.
 */
declare module '@/navigation/screens' {
  interface Screens extends AreaScreens {}
}
