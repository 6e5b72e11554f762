import type { Side } from '@/areas/warehouse-docs'
import { accDiv, accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { counted, countsOf, numbersOf, type Line } from '../books/lines'
import type { StoreRecord } from '../books/StoreRecords'
import { units } from '../dictionaries'
import { materials, materialSkus } from '../material/materials'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse } from '../serve'
import { storehouses } from '../warehouses/storehouses'

const storehouseName = (id?: number) => storehouses.find(id)?.name

/** When something last became of what the document moves on that side. */
export function lastChange({ businessSn, side, updateTime }: StoreRecord) {
  const posted = materialRecords.list(side).posted.filter(record => record.businessSn === businessSn)
  return Math.max(updateTime, ...posted.map(record => record.updateTime))
}

/** What all records tell of themselves. */
export function recordOrder(record: StoreRecord) {
  const { ordersSn, businessSn, businessItem, state, supplierId, storehouseId, remark, businessTime } = record
  const otherName = storehouseName(record.otherStorehouseId)
  return {
    ordersSn,
    businessSn,
    businessItem,
    state,
    supplierId,
    supplierName: suppliers.find(supplierId)?.supplierName,
    storehouseId,
    storehouseName: storehouseName(storehouseId),
    [record.side === 'in' ? 'outStorehouseName' : 'inStorehouseName']: otherName,
    remark,
    businessTime,
    updateTime: record.updateTime,
    handler: staffName(record.handlerId),
  }
}

/** Two may have the same record open: the second would move what the first has moved. */
export function mustBeUnchanged(side: Side, sn: string, updateTime?: number) {
  if (updateTime !== undefined && lastChange(materialRecords.pending(side, sn)) !== updateTime)
    refuse('该单据已被他人处理，请核对后再操作')
}

/** A time arrives as text. */
export const detailsOf = ({ businessTime, remark }: { businessTime?: Date; remark?: string }) => ({
  businessTime: businessTime && new Date(businessTime),
  remark,
})

/** 1 when something of the document was posted already. */
export const hasMoved = (side: Side, businessSn: string) =>
  materialRecords.progress(businessSn)[side].length ? 1 : 0

export const inBothUnits = (lines: Line[]) => ({ base: numbersOf(lines), purchase: countsOf(lines) })

/** What a purchase or its return asked for, in the unit of the supplier. */
export function askedOfSupplier({ side, businessSn }: StoreRecord) {
  const { base, purchase } = inBothUnits(materialRecords.pending(side, businessSn).asked)
  return [...base].map(([materialSkuId, number]) => {
    const { materialId } = materialSkus.get(materialSkuId)
    const [unit] = materials.get(materialId).materialUnitConvertList
    const purchaseNumber = purchase.of(materialSkuId)
    return {
      materialId,
      materialSkuId,
      purchaseNumber,
      unitName: units.find(unit?.purchaseUnitId)?.name,
      convertRate: accDiv(number, purchaseNumber || 1, 4),
    }
  })
}

/** What printing tells of a posted record. */
export function recordFigures(sn: string) {
  const { side, storehouseId, remark, lines } = materialRecords.posted(sn)
  const sum = accSum(lines.map(counted))
  const field = side === 'in' ? 'sumStoreInNumber' : 'sumStoreOutNumber'
  return { storehouseName: storehouseName(storehouseId), remark, [field]: sum }
}
