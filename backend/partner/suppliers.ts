/*
 * Keeps the suppliers and serves their list, details and edits. Debt, level name, warehouse name
 * and linked supplier are not taken from the stored row but worked out by `record` on each read.
 * Adding and updating also pass the stored row to `keepWarehouse`, so that the factory's warehouse
 * follows its name, type and status.
 */
import {
  addSupplier,
  deleteSupplier,
  getSupplier,
  querySupplierList,
  updateSupplier,
  type Supplier,
  type SupplierQuery,
} from '@/areas/partner/suppliers/suppliers.api'
import { supplierBills } from '../books/books'
import { between, inShownOrder, page, search } from '../collection'
import { now } from '../company'
import { Dictionary } from '../dictionaries/Dictionary'
import { openingDebtOf } from '../finance/payments'
import { materials } from '../material/materials'
import { refuse, serve } from '../serve'
import { storyDay } from '../story'
import { storehouses } from '../warehouses/storehouses'
import { checkContact } from './contact'
import { debtOf } from './debts'
import { hasStock, keepWarehouse, warehouseOf } from './factoryWarehouses'
import { isSuppliers } from './inventorySystem'
import { supplierLevels } from './levels'
import { supplierSeed } from './supplierSeed'

/** Beside what follows from other records and is told anew each time. */
export interface StoredSupplier extends Supplier {
  createTime: number
  updateTime: number
}

const opened = storyDay(-400)

/**
 * Province and city follow from the county code by clearing its last digits: 330109 gives 330000
 * and 330100. Levels run through 0 to 3 in turn, where 0 matches no seeded level.
 */
export const suppliers = new Dictionary<StoredSupplier>(
  '供应商',
  supplierSeed.map(([supplierName, supplierType, countyId, remark, status = 1], index) => ({
    id: index + 1,
    supplierName,
    supplierType,
    cellphone: `137${28810046 + index * 6151}`,
    levelId: index % 4,
    provinceId: Math.floor(countyId / 10_000) * 10_000,
    cityId: Math.floor(countyId / 100) * 100,
    countyId,
    status,
    showOrder: 100,
    remark,
    createTime: opened,
    updateTime: opened,
  })),
  undefined,
  'supplierName',
)
suppliers.usedBy('账单', ({ id: supplierId }) => supplierBills.rows({ supplierId }).length > 0)
suppliers.usedBy('物料', ({ id: defaultSupplierId }) => materials.where({ defaultSupplierId }).length > 0)
suppliers.usedBy('库存', ({ id }) => hasStock(id))

/**
 * A disabled supplier shows an empty warehouse name, even though the warehouse itself is kept.
 */
const record = (stored: Readonly<StoredSupplier>): Supplier => ({
  ...stored,
  levelName: supplierLevels.find(stored.levelId)?.name,
  balance: debtOf(stored.id),
  initDebtAmount: openingDebtOf(stored.id),
  virtualStorehouse: stored.status ? warehouseOf(stored.id)?.name : '',
  isSupplierName: isSuppliers.find(stored.isSupplierId)?.supplierName ?? '',
})

/**
 * A filter that is undefined lets every row through. A row without a level counts as level 0, so a
 * list containing 0 finds it.
 */
function isWanted(query: SupplierQuery) {
  const { id, supplierType, status, levelIdList, createTimeBegin, createTimeEnd } = query
  return (row: StoredSupplier) =>
    (id === undefined || row.id === id) &&
    (supplierType === undefined || row.supplierType.includes(String(supplierType))) &&
    (status === undefined || row.status === status) &&
    (levelIdList?.includes(row.levelId ?? 0) ?? true) &&
    between(row.createTime, createTimeBegin, createTimeEnd)
}

serve(querySupplierList, ({ body }) => {
  const { sidx, supplierName } = body
  const wanted = search(
    suppliers.all().filter(isWanted(body)),
    supplierName,
    'supplierName',
    'cellphone',
    'remark',
  )
  // What was touched last is looked for next.
  const rows = inShownOrder(wanted.toSorted((a, b) => b.updateTime - a.updateTime))
  // The caller's sort column `name` is called `supplierName` in these rows.
  return page(rows.map(record), { ...body, sidx: sidx === 'name' ? 'supplierName' : sidx })
})
serve(getSupplier, ({ query }) => record(suppliers.get(Number(query.id))))

function fields(body: Omit<Supplier, 'id'>) {
  if (!body.supplierType) refuse('供应商类型不能为空')
  checkContact(body)
  return { ...body, supplierName: body.supplierName.trim(), updateTime: now() }
}

const right = 'supplierEdit'
serve(
  addSupplier,
  ({ body }) => {
    // The warehouse needs the id that the insert gives, and `record` can show its name only once
    // it exists.
    const added = suppliers.insert({ ...fields(body), createTime: now() })
    keepWarehouse(added)
    return record(added)
  },
  { right },
)
serve(updateSupplier, ({ body }) => keepWarehouse(suppliers.update(body.id, fields(body))), { right })
serve(
  deleteSupplier,
  ({ query }) => {
    const id = Number(query.id)
    // Looked up before anything is deleted. The warehouse goes last, so if deleting the supplier
    // throws, it stays.
    const warehouse = warehouseOf(id)
    suppliers.delete(id)
    if (warehouse) storehouses.delete(warehouse.id)
  },
  { right },
)
