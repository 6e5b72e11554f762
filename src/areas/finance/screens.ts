export const financeScreens = {
  accountManagement: () => import('./accounts/AccountManagement.vue'),
  AccountFlow: () => import('./flow/AccountFlow.vue'),
  KeepAccounts: () => import('./bookkeeping/KeepAccounts.vue'),
  ExpensePayment: () => import('./bookkeeping/ExpensePayment.vue'),
}
