import type { Component } from 'vue'
import type { DatePrecision } from '@/kit/dates/dateColumns'
import type { ProduceOrderHead } from '../../record/orderParts'

/** A row that was picked in a list; an order knows no more than its id and name. */
export interface Picked {
  id: number
  name?: string
  /** Of a warehouse. */
  type?: number
}

type FieldOf<Value> = {
  [Name in keyof ProduceOrderHead]-?: ProduceOrderHead[Name] extends Value | undefined ? Name : never
}[keyof ProduceOrderHead]

export interface TextEdit {
  by: 'text'
  field: FieldOf<string>
  label: string
  multiline?: boolean
  maxlength?: number
}

export interface DateEdit {
  by: 'date'
  field: FieldOf<number | ''>
  precision?: DatePrecision
}

export interface ListEdit {
  by: 'list'
  field: FieldOf<number> | 'produceOrderFactories'
  /** Where the order has the name to this id. */
  name?: FieldOf<string>
  /** Takes `chosen` and answers with `confirm` and `back`. */
  list: Component
  settings?: object
}

/** How one field of an order is changed; what stands in it is read when its editor opens. */
export type FieldEdit = TextEdit | DateEdit | ListEdit
