export const financeScreens = {
  accountManagement: () => import('./accounts/AccountManagement.vue'),
  AccountFlow: () => import('./flow/AccountFlow.vue'),
  KeepAccounts: () => import('./bookkeeping/KeepAccounts.vue'),
  FeeReimbursement: () => import('./expenses/FeeReimbursement.vue'),
  AddExpense: () => import('./expenses/AddOrEditExpense.vue'),
  EditExpense: () => import('./expenses/AddOrEditExpense.vue'),
  ExpenseDetail: () => import('./expenses/ExpenseDetail.vue'),
  ExpensePayment: () => import('./bookkeeping/ExpensePayment.vue'),
}
