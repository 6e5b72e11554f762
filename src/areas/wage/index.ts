export { querySalaryDtList, type SalaryDetailLine } from './salaryPayments.api'
