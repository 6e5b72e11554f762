export const financeScreens = {
  KeepAccounts: () => import('./bookkeeping/KeepAccounts.vue'),
  ExpensePayment: () => import('./bookkeeping/ExpensePayment.vue'),
}
