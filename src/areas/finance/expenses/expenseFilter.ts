/*
 * Keeps what is picked to filter the claims and turns it into the conditions of a query.
 */
import type { ChosenStaff } from '@/areas/account'
import { crossedRange } from '@/common/dateRange'
import type { AccountItem } from '../categories/accountItems.api'
import type { ExpenseFilter } from './expenses.api'

type Day = number | ''

/** What is left out or empty stands for all. */
export interface ExpenseChoices {
  item?: AccountItem
  payee?: ChosenStaff
  handler?: ChosenStaff
  businessBegin: Day
  businessEnd: Day
  createBegin: Day
  createEnd: Day
}

export const noExpenseFilter = (): ExpenseChoices => ({
  businessBegin: '',
  businessEnd: '',
  createBegin: '',
  createEnd: '',
})

/**
 * A picked object shrinks to its id. An empty day is '' in the form and must become undefined, as
 * the query takes numbers only.
 */
export const expenseConditions = (choices: ExpenseChoices): ExpenseFilter => ({
  accountItemId: choices.item?.id,
  payeeId: choices.payee?.id,
  handlerId: choices.handler?.id,
  businessTimeBegin: choices.businessBegin || undefined,
  businessTimeEnd: choices.businessEnd || undefined,
  createTimeBegin: choices.createBegin || undefined,
  createTimeEnd: choices.createEnd || undefined,
})

/**
 * The business days come first: if both ranges are crossed, only their fault is told.
 */
export const filterFault = ({ businessBegin, businessEnd, createBegin, createEnd }: ExpenseChoices) =>
  crossedRange(businessBegin, businessEnd) ?? crossedRange(createBegin, createEnd)
