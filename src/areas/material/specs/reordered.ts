import type { MaterialSpecValue } from './specs.api'

type Numbered = Pick<MaterialSpecValue, 'id' | 'showOrder'>

/** The sort numbers that give values this order: those that they have already, unless two are alike. */
export function reordered(values: readonly Numbered[]): Numbered[] {
  const numbers = values.map(({ showOrder }) => Number(showOrder)).sort((a, b) => a - b)
  const hasTwins = new Set(numbers).size < numbers.length
  return values.map(({ id }, place) => ({ id, showOrder: hasTwins ? place + 1 : (numbers[place] ?? 0) }))
}
