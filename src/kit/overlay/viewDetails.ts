import type { Operand } from '@/common/decimals'
import { numberToCurrency } from '@/common/numberText'
import { alert } from '@/platform/dialogs'

interface Options {
  /** The figure is shown as it is, and not as money. */
  raw?: boolean
  /** What the figure means. */
  message?: string
}

/** Shows a figure in full that its place has cut short. */
export function viewDetails(label: string, figure: Operand, { raw, message = '' }: Options = {}) {
  const title = `${label}：${raw ? figure : numberToCurrency(figure)}`
  return alert({ title, message, closeOnClickOverlay: true })
}
