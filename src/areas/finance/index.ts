import { defineAsyncComponent } from 'vue'

export { accountNow } from './accounts/accountNow'
export * from './accounts/accounts.api'
export { default as SettlementAccountPicker } from './accounts/SettlementAccountPicker.vue'
export { AccountItemPicker, accountItems, isOwnAccountItem } from './categories/accountItems'
export * from './categories/accountItems.api'
export * from './bookkeeping/bookkeeping.api'
export * from './entries/entries.api'
export * from './expenses/expenses.api'
export * from './flow/accountFlow.api'
export * from './statement/statement.api'

/** Keeps the settlement accounts, in a popup of the caller's. */
export const AccountManager = defineAsyncComponent(() => import('./accounts/AccountManager.vue'))

/** Books income or an expense: `ordersSn`, `@back(saved)`. */
export const BookkeepingEntry = defineAsyncComponent(() => import('./bookkeeping/BookkeepingEntry.vue'))
/** Shows what was booked: `businessSn`, `@back(changed)`. */
export const BookkeepingView = defineAsyncComponent(() => import('./bookkeeping/BookkeepingView.vue'))
/** Books what is paid in wages: `amount`, `pay(record)`, `@back`. */
export const WagePayment = defineAsyncComponent(() => import('./bookkeeping/WagePayment.vue'))
/** The account flow of some documents: `businessSns`, `@back`. */
export const AccountLog = defineAsyncComponent(() => import('./flow/AccountLog.vue'))
/** What each supplier is owed; a screen without inputs. */
export const ProcessingFactory = defineAsyncComponent(() => import('./statement/ProcessingFactory.vue'))
/** The bills of a supplier, to read: `supplier: { id, name }`, `@back`. */
export const BillList = defineAsyncComponent(() => import('./statement/BillList.vue'))
/** A debt that no document carries: `supplierId`, `ordersSn`, `produceBatchSn`, `@back(saved)`. */
export const BillEntry = defineAsyncComponent(() => import('./entries/BillEntry.vue'))
