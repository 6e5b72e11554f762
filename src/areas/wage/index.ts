export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'
export type * from './record/registration'
export * from './record/wages'
export * from './record/wages.api'
