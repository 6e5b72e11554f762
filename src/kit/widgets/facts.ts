/** What a label stands before; nothing reads as "-", while 0 is a value. */
export type FactValue = string | number | null | undefined

/** Values by their labels, in the order of reading. */
export type FactsByLabel<Label extends string> = Readonly<Partial<Record<Label, FactValue>>>

export function eachFact<Label extends string>(facts: FactsByLabel<Label>) {
  return Object.entries(facts) as [Label, FactValue][]
}

export function factText(value: FactValue) {
  return value === 0 ? '0' : value || '-'
}

/** A field of a detail page. */
export interface Fact<Label extends string = string> {
  label: Label
  value?: FactValue
  /** Has a row to itself. */
  wide?: boolean
  /** Opens its editor; without it the field can only be read. */
  edit?: () => unknown
  /** Explains the field. */
  help?: string
}
