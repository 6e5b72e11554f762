import type { Component } from 'vue'
import type { DatePrecision } from '@/kit/dates/dateColumns'

/** A row that was picked in a list; documents know no more than its id and name. */
export interface Picked {
  id: number
  name?: string
}

/** How one field of an order is changed, and what becomes of the answer. */
export type FieldEdit =
  | {
      by: 'text'
      label: string
      value: string
      multiline?: boolean
      maxlength?: number
      filter?: (text: string) => string
      required?: boolean
      save: (text: string) => Promise<unknown>
    }
  | { by: 'date'; value?: number | ''; precision?: DatePrecision; save: (time: number) => Promise<unknown> }
  | {
      by: 'list'
      /** Takes `chosen` and answers with `confirm` and `back`. */
      list: Component
      settings?: object
      chosen: Picked[]
      save: (rows: Picked[]) => unknown
    }
