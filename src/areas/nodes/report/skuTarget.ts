import type { Ref } from 'vue'
import type { Quantities, QuantitySku } from '@/kit/table/skuQuantities'
import type { ReportLine } from './progressReport'

/** A node that counts by colour and size, of whatever order. */
export interface SkuTarget {
  /** What its order wants. */
  lines: Readonly<Ref<readonly QuantitySku[]>>
  reportedLines: Readonly<Ref<readonly ReportLine[]>>
  isFirst: Readonly<Ref<boolean>>
  /** What is still to be done. */
  toDo(): Quantities
  /** What the node before has handed on; nothing where it does not count SKUs. */
  handedOn(): Quantities | undefined
}
