import { defineAsyncComponent } from 'vue'

export * from './orderWages.api'
export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'
export type * from './record/registration'
export * from './record/wages'
export * from './record/wages.api'
export type { RegistrationScope } from './reports/registrationScope'

/** The registrations behind a figure: `scope`, `anyDate`, `@back`. */
export const ReportDetail = defineAsyncComponent(() => import('./reports/ReportDetail.vue'))
/** The settlements that hold some progress reports, or the wages of a document: `reportIds`, `businessKey`, `@back`. */
export const SettlementHistory = defineAsyncComponent(() => import('./settlements/SettlementHistory.vue'))
/** What a worker got by one payment: `payment: { userId, businessSn }`, `@back`. */
export const NumberStatistical = defineAsyncComponent(() => import('./worker/NumberStatistical.vue'))
