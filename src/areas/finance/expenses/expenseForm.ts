import { AWAITED, orNothing } from '@/api/orNothing'
import { queryStaffList, type ChosenStaff } from '@/areas/account'
import { copiedFiles, type UploadItem } from '@/common/attachments'
import { getAccountRecordSupplier } from '../entries/entries.api'
import { EXPENSE_STATUS, getExpense, type ExpenseFields } from './expenses.api'

/** As it stands in the form: nothing typed yet is an empty price. */
export interface ExpenseForm extends Omit<ExpenseFields, 'price' | 'attachments'> {
  price: number | ''
  state?: number
}

export const newExpense = (): ExpenseForm => ({
  feeReimbursementOrderId: '',
  supplierAccountRecordId: '',
  accountItemId: 0,
  accountItemName: '',
  price: '',
  payeeId: 0,
  payeeName: '',
  bankCard: '',
  supplierAccountRecordBusinessSn: '',
  supplierAccountRecordSupplierId: '',
  produceOrdersSn: '',
  produceBatchSn: '',
  businessTime: new Date(),
  remark: '',
})

export const payeeFields = (payee: ChosenStaff | undefined) => ({
  payeeId: payee?.id ?? 0,
  payeeName: payee?.name ?? '',
  bankCard: payee?.bankCard ?? '',
})

export interface Loaded {
  form: ExpenseForm
  files: UploadItem[]
}

/** A claim that was saved before; a copy becomes one of its own. */
export async function loadExpense(feeReimbursementOrderId: number, isCopy = false): Promise<Loaded> {
  const { data } = await getExpense({ query: { feeReimbursementOrderId } })
  const fields = Object.keys(newExpense()) as (keyof ExpenseForm)[]
  const kept = Object.fromEntries([...fields, 'state' as const].map(field => [field, data[field] ?? '']))
  const form = { ...newExpense(), ...kept, ...(isCopy && { feeReimbursementOrderId: '' as const }) }
  return { form, files: isCopy ? copiedFiles(data.attachments) : (data.attachments ?? []) }
}

/** Without it, the card can be typed. */
async function findStaff(id: number | undefined) {
  if (!id) return undefined
  const call = { body: { id }, query: { page: 1, limit: 1 } }
  return (await orNothing(queryStaffList, call))?.list[0]
}

/** What an employee has paid to a supplier is paid back to him. */
export async function claimOfPayment(id: number, businessSn: string, supplierId: number): Promise<Loaded> {
  const { data } = await getAccountRecordSupplier({ body: { businessSn, supplierId } })
  const { payerId = 0, payerName = '', produceBatchSnList: [batch] = [] } = data
  const form = {
    ...newExpense(),
    supplierAccountRecordId: id,
    supplierAccountRecordBusinessSn: businessSn,
    supplierAccountRecordSupplierId: supplierId,
    accountItemId: data.businessItem,
    accountItemName: data.businessItemName,
    price: data.realAmount ?? 0,
    ...payeeFields({ id: payerId, name: payerName, bankCard: (await findStaff(payerId))?.bankCard }),
    produceOrdersSn: batch?.ordersSn ?? '',
    produceBatchSn: batch?.produceBatchSn ?? '',
  }
  return { form, files: [] }
}

const { REJECT, REVOKE, REVOKE_AUDIT } = EXPENSE_STATUS
/** By these nobody gets any money. */
const ENDED: (number | undefined)[] = [REJECT, REVOKE, REVOKE_AUDIT]

/** A copy is about the same payment to a supplier: the employee would get his money twice. */
export async function claimedAlready({ feeReimbursementOrderId: own, ...form }: ExpenseForm) {
  const { supplierAccountRecordBusinessSn: businessSn, supplierAccountRecordSupplierId: supplierId } = form
  if (!businessSn) return undefined
  const body = { businessSn, supplierId: Number(supplierId) }
  const payment = await orNothing(getAccountRecordSupplier, { ...AWAITED, body })
  const claimId = payment?.feeReimbursementOrderId
  if (!claimId || claimId === own || ENDED.includes(payment.feeReimbursementOrderState)) return undefined
  return `关联账单已有报销单${payment.feeReimbursementOrdersSn}，是否再次报销？`
}
