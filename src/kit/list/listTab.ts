export interface ListTab {
  value: number | string
  title: string
  /** Stands after the title, 0 too. */
  count?: number
  /** Of the count; red unless told otherwise. */
  color?: string
}
