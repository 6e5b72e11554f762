/*
 * Lists the settings a company maintains itself, each with its label, the permission that opens it
 * and the component that edits it. Flat dictionaries and category trees share one generic editor
 * each, bound to their data by `listOf` and `treeOf`, while the remaining entries bring a
 * component of their own. The order of the array is the order on screen.
 */
import { defineAsyncComponent, h, type Component } from 'vue'
import { positions } from '@/areas/account'
import { materialCategories, MaterialSpecList, materialTypes } from '@/areas/material'
import { AccountManager, accountItems } from '@/areas/finance'
import { clientItems, supplierLevels } from '@/areas/partner'
import { ticketParts } from '@/areas/print'
import { produceOrderTypes } from '@/areas/production'
import { problems } from '@/areas/quality'
import type { PermissionKey } from '@/common/permissions'
import type { AnyDictionary } from '@/kit/dictionary/dictionary'
import DictionaryList from '@/kit/dictionary/DictionaryList.vue'
import CategoryTree from '@/kit/tree/CategoryTree.vue'
import type { CategoryKind } from '@/kit/tree/category'
import { goodsCategories } from '../categories/goodsCategories'
import { brands } from './brands'
import { ranges } from './ranges'
import { seasons } from './seasons'
import { units } from './units'

/**
 * An entry must supply all three parts; `editor` gets no props from here, so whatever it needs has
 * to be bound beforehand.
 */
interface ConfigEntry {
  label: string
  /** Allows opening it. */
  right: PermissionKey
  /** Fills a popup and closes it by `back`. */
  editor: Component
}

/**
 * Shared by the colour and size entries, which differ only in the `type` they bind; its code is
 * loaded when either is first rendered.
 */
const ColorOrSizeSelect = defineAsyncComponent(() => import('../colorsAndSizes/ColorOrSizeSelect.vue'))
/**
 * The result is a functional component without declared props. Vue hands `on...` listeners through
 * such a wrapper to its root, which is how a `back` listener reaches the list. Call it once per
 * entry, not during rendering: a new function is a new component to Vue and would be mounted
 * afresh.
 */
const listOf = (dictionary: AnyDictionary) => () => h(DictionaryList, { dictionary })
const treeOf = (kind: CategoryKind) => () => h(CategoryTree, { kind })

/** What the company keeps for itself, in the order in which it is shown. */
export const configList: ConfigEntry[] = [
  { label: '颜色管理', right: 'colorGet', editor: () => h(ColorOrSizeSelect, { type: 'color' }) },
  { label: '尺码管理', right: 'sizeGet', editor: () => h(ColorOrSizeSelect, { type: 'size' }) },
  { label: '物料规格', right: 'materialPropertyGet', editor: MaterialSpecList },
  { label: '物料类型', right: 'materialTypeGet', editor: listOf(materialTypes) },
  { label: '物料分类', right: 'materialCategoryGet', editor: treeOf(materialCategories) },
  { label: '商品分类', right: 'categoryGet', editor: treeOf(goodsCategories) },
  { label: '品牌管理', right: 'brandGet', editor: listOf(brands) },
  { label: '单位管理', right: 'unitGet', editor: listOf(units) },
  { label: '季节管理', right: 'seasonGet', editor: listOf(seasons) },
  { label: '波段管理', right: 'rangesGet', editor: listOf(ranges) },
  {
    label: '库位管理',
    right: 'storeLocationGet',
    editor: defineAsyncComponent(() => import('../warehouses/locations/LocationManagement.vue')),
  },
  { label: '订单类型', right: 'orderTypeGet', editor: listOf(produceOrderTypes) },
  { label: '客户分类', right: 'clientItemGet', editor: listOf(clientItems) },
  { label: '供应商等级', right: 'supplierLevelGet', editor: listOf(supplierLevels) },
  { label: '结算账户', right: 'accountGet', editor: AccountManager },
  { label: '账目类型', right: 'accountItemGet', editor: listOf(accountItems) },
  { label: '职位', right: 'positionGet', editor: listOf(positions) },
  { label: '质检原因管理', right: 'inspectionProblemGet', editor: listOf(problems) },
  { label: '部位管理', right: 'workTicketPartGet', editor: listOf(ticketParts) },
]
