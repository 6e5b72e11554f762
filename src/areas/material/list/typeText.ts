import type { MaterialRow } from '../records/materials.api'

const FABRIC = 1
const WAYS: Record<number, string> = { 1: '-针织', 2: '-梭织' }

/** The type of a material; of a fabric also how it is made. */
export const typeText = ({
  type,
  materialTypeName = '',
  fabricType,
}: Pick<MaterialRow, 'type' | 'materialTypeName' | 'fabricType'>) =>
  materialTypeName + ((type === FABRIC && WAYS[fabricType ?? 0]) || '')
