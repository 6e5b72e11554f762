/*
 * Makes, sums and saves lines whose quantity is typed in base units only, with no purchase unit or
 * conversion.
 */
import { accSum } from '@/common/decimals'
import type { SpecValue, StoredMaterialFacts } from '../records/storeRecord'
import { lineFacts, type LineFacts } from '../records/storedLine'

/** One SKU that is counted in base units alone. */
export interface QuantityLine extends LineFacts {
  waiting: number
  /** Now, or as it was. */
  number: number
}

/**
 * Leaving out `number` proposes all that waits; an explicit 0 stays 0.
 */
export const quantityLine = (
  material: Omit<StoredMaterialFacts, 'unitName'>,
  specs: SpecValue[] | undefined,
  waiting: number,
  number = waiting,
): QuantityLine => ({ ...lineFacts(material, specs), waiting, number })

/**
 * Options for `renewedLines`. With 4 typed of 10 and 6 now waiting, 4 stays; with 10 typed of 10,
 * it becomes 6.
 */
export const QUANTITY = { moved: 'number', waiting: 'waiting', figures: [] } as const

export const sumOf = <Field extends string>(lines: readonly Record<Field, unknown>[], field: Field) =>
  accSum(lines.map(line => line[field]))

/**
 * Lines with a quantity of 0 are left out of the request.
 */
export const quantityBody = (lines: readonly QuantityLine[]) =>
  lines
    .filter(({ number }) => number)
    .map(({ materialId, materialSkuId, number }) => ({ materialId, materialSkuId, number }))
