/*
 * Adapts stock checks of materials to the `CheckKind` contract, so that `useCounts` can load, save
 * and delete counts without knowing the fields of materials. Replies are mapped to `itemId` and
 * `skuId` on the way in, and back to `materialId` and `materialSkuId` on the way out. It keeps no
 * state: each call takes what it needs from the check passed to it.
 */
import {
  getMaterialListForStoreOrder,
  materialConditions,
  MaterialFilter,
  noMaterialFilter,
  type MaterialFilterValues,
  type PickedMaterialSku,
} from '@/areas/material'
import type { Paging } from '@/api/reply'
import { rolePermission } from '@/common/permissions'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import { stockIn } from '../records/stockIn'
import type { CheckKind, CountedCheck, StoredSku } from './checkKind'
import {
  deleteCounts,
  getStockCheckLines,
  getUncountedNumber,
  getUncountedSkus,
  materialCheckCalls,
  saveCounts,
} from './stockChecks.api'

/**
 * Empty parts are dropped before joining, so no stray hyphen is left: no colour with specs M and
 * '' gives "M", and nothing at all gives ''.
 */
const specOf = (colorName: string | undefined, specs: readonly { propertyValue?: string }[] = []) =>
  [colorName, ...specs.map(({ propertyValue }) => propertyValue)].filter(Boolean).join('-')

export const countedSku = (sku: PickedMaterialSku): StoredSku => ({
  itemId: sku.materialId,
  skuId: sku.id,
  name: sku.materialName,
  sn: sku.materialSn,
  picture: sku.imgUrl,
  spec: specOf(sku.colorName, sku.materialSkuRelationPropertyDTOList),
  beforeNumber: sku.storedNumber ?? 0,
})

const named = ({ ordersSn, storehouseId, affiliationId }: CountedCheck) => ({
  ordersSn,
  storehouseId,
  affiliationId,
})
const quiet = { hideLoading: true }

/**
 * The check is spread last, so that no condition can replace its number, warehouse or affiliation.
 */
const getUncounted = (check: CountedCheck, query: Paging, conditions: object = {}) =>
  getUncountedSkus({ body: { ...conditions, ...named(check) }, query, ...quiet })

/** Of materials. */
export const MATERIAL_CHECKS: CheckKind<MaterialFilterValues> = {
  noun: '物料',
  route: 'InventoryOrder',
  list: 'inventory',
  rights: {
    draft: 'materialStoreOrderDraft',
    submit: 'materialStoreOrderSubmit',
    deleteDraft: 'materialStoreOrderDeleteDraft',
    revoke: 'materialStoreOrderDestroy',
    view: 'materialStoreOrderGet',
    cost: 'materialCostPriceGet',
    edit: rolePermission.materialStoreOrderEdit,
  },
  calls: materialCheckCalls,
  noCount: '请输入正确格式！',
  places: 2,
  money: numberToCurrencyDecimal,

  async getLines(ordersSn, query) {
    const { data } = await getStockCheckLines({ body: { ordersSn }, query })
    // Lines carry no `costPrice` and `hasCosts` is unset, so `useCounts` leaves the sums of
    // differences as the server gave them until lines are loaded again.
    const list = data.list.map(line => ({
      itemId: line.materialId,
      skuId: line.materialSkuId,
      name: line.materialName,
      sn: line.materialSn,
      picture: line.materialImgUrl,
      spec: specOf(line.colorName, line.skuPropertyList),
      beforeNumber: line.beforeNumber,
      number: line.number,
      profitNumber: line.profitNumber,
      profitAmount: line.profitAmount,
    }))
    // Spreading `data` keeps the pager and the sums in `extra`, which `useCounts` reads after each
    // page.
    return { data: { ...data, list } }
  },
  save({ ordersSn, storehouseId, affiliationId }, lines) {
    const orderMaterialList = lines.map(({ itemId, skuId, beforeNumber, number }) => ({
      materialId: itemId,
      materialSkuId: skuId,
      beforeNumber,
      number,
    }))
    return saveCounts({
      body: { order: { ordersSn, storehouseId }, affiliationId, orderMaterialList },
      ...quiet,
    })
  },
  remove: ({ ordersSn, affiliationId }, lines) =>
    deleteCounts({
      body: lines.map(({ itemId, skuId }) => ({
        ordersSn,
        affiliationId,
        materialId: itemId,
        materialSkuId: skuId,
      })),
      ...quiet,
    }),
  discard: materialCheckCalls.discard,
  getUncountedNumber: ({ ordersSn, affiliationId }) =>
    getUncountedNumber({ body: { ordersSn, affiliationId }, ...quiet }),
  // Only the total of the pager is read, so one row per page is enough.
  getUncountedNumberIn: async check =>
    (await getUncounted(check, { page: 1, limit: 1 })).data.pager.totalCount,
  async countsOf({ ordersSn: storeOrdersSn, affiliationId, storehouseId }, id) {
    const body = { id, storeOrdersSn, affiliationId, storehouseId }
    const { data } = await getMaterialListForStoreOrder({ body, query: { page: 1, limit: 1 }, ...quiet })
    // Without a row or a SKU list the result is empty, which `countOne` takes as 0 counted so far;
    // its first scan then gives 1.
    const saved = data.list[0]?.storeOrderSkuList ?? []
    return saved.map(({ materialSkuId: skuId, number }) => ({ skuId, number }))
  },
  stockIn,

  sorts: [
    { key: 'updateTime', value: '默认' },
    { key: 'materialName', value: '名称' },
    { key: 'materialSn', value: '货号' },
    { key: 'storedNumber', value: '库存量' },
  ],
  noFilter: noMaterialFilter,
  filter: MaterialFilter,
  filterProps: { hideState: true },
  async getUncounted(check, { searchKey, query }, filter) {
    // Also what was disabled may still lie there.
    const conditions = { ...materialConditions(filter), state: undefined, searchKey }
    const { data } = await getUncounted(check, query, conditions)
    // `countedSku` hands on the id only as `skuId`, while rows of this list must also have it as
    // `id`.
    return { data: { ...data, list: data.list.map(sku => ({ id: sku.id, ...countedSku(sku) })) } }
  },
}
