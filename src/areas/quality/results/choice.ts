/** What can be chosen for a cell. */
export interface Choice {
  title: string
  options: readonly { value: number; text: string }[]
  multiple?: boolean
  isChosen: (value: number) => boolean
  pick: (value: number) => void
}
