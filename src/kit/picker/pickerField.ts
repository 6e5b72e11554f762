/** What every picker hands to its field. */
export interface PickerFieldProps {
  label?: string
  placeholder?: string
  required?: boolean
  /** Shows what is chosen and opens nothing. */
  readonly?: boolean
  /** A cross takes the choice back. */
  clearable?: boolean
  /** For a short list: it opens over the lower part of the screen. */
  sheet?: boolean
  /** Of several, the first two are named and all are counted: 个人. Without it, all are named. */
  unit?: string
}

/** For the fields of a filter: nothing chosen limits nothing. */
export const all = { placeholder: '全部', clearable: true } as const
