export * from './registrations.api'
export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'
