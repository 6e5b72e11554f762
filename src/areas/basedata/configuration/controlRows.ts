import type { CompanySwitches } from '@/store/companySwitches'
import { controlList, type ConfigGroup, type ConfigRow } from './controlList'

const rowsByKey = new Map<string, ConfigRow>(
  controlList.flatMap(({ child }) => child).map(row => [row.key, row]),
)

export function titleOf(key: ConfigRow['key'] | keyof CompanySwitches) {
  return rowsByKey.get(key)?.title ?? ''
}

/** The production costs, which an order without a production order does not have. */
const PRODUCTION_COSTS = [2, 3, 4]

function followsItsSource({ sourceKey }: ConfigRow, switches: CompanySwitches): boolean {
  if (!sourceKey) return true
  if (sourceKey === 'outboundUnitPrice') return PRODUCTION_COSTS.includes(switches[sourceKey])
  const source = rowsByKey.get(sourceKey)
  return Boolean(switches[sourceKey]) && (!source || followsItsSource(source, switches))
}

/** The rows of a group that mean something while the others stand as they do. */
export function shownRows(group: ConfigGroup, switches: CompanySwitches) {
  return group.child.filter(
    row =>
      (switches.isOpenMaterialManagement || !(group.ofMaterials || row.ofMaterials)) &&
      followsItsSource(row, switches),
  )
}
