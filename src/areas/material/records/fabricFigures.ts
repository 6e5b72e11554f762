/*
 * Copies the listed fields of a record into a new object; one that the record lacks is still a key
 * there, holding undefined.
 */
import type { FabricFigures } from './materials.api'

const FIGURES = [
  'fabricType',
  'fabricWidth',
  'gramWeight',
  'composition',
  'part',
  'postProcess',
  'qunce',
  'emptyGapRate',
  'rollWeight',
  'paperBucket',
  'emptyGap',
  'netWeight',
  'meterOutput',
] as const satisfies (keyof FabricFigures)[]

/** Of a record, what only fabrics have. */
export const fabricFigures = (record: FabricFigures): FabricFigures =>
  Object.fromEntries(FIGURES.map(field => [field, record[field]]))
