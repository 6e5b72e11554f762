export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'
export type { WorkTicketReport } from './record/registration'
