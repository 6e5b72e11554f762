import { defineAsyncComponent } from 'vue'

export * from './registrations.api'
export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'

/** What was settled: `reportIds` of single reports, `@back`. */
export const SettlementHistory = defineAsyncComponent(() => import('./settlement/SettlementHistory.vue'))
