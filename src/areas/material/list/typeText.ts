import { fabricTypeName } from '@/common/fabric'
import type { MaterialRow } from '../records/materials.api'

const FABRIC = 1

/** The type of a material; of a fabric also how it is made. */
export const typeText = ({
  type,
  materialTypeName = '',
  fabricType,
}: Pick<MaterialRow, 'type' | 'materialTypeName' | 'fabricType'>) =>
  type === FABRIC && fabricType ? `${materialTypeName}-${fabricTypeName(fabricType)}` : materialTypeName
