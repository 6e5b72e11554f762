/*
 * Describes the table in which the usage of one material is entered. `usageColumns` decides by the
 * user's rights, the lock and the sizes which columns there are and how their cells prompt for
 * input; `editedFields` lists the fields for which an editor opens. Both name a size column by its
 * id as text, and this has to stay the same in both and in the rows, where the amounts are stored
 * under that key.
 */
import { h } from 'vue'
import ZdFontIcon from '@/kit/icons/ZdFontIcon.vue'
import { preFixMonySymbol } from '@/kit/table/cells/moneyCell'
import type { TableColumn } from '@/kit/table/types'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'
import type { KeyedValue } from '../../record/styleValues'
import type { UsageRow } from './usageRows'

type Column = TableColumn<UsageRow>

/** What a tap on a cell lets the user choose. */
export const CHOICES = {
  proColor: '请选择成品颜色',
  matColor: '请选择物料颜色',
  matSpec: '请选择物料规格',
} as const

/**
 * What the columns depend on besides the rights of the user.
 */
interface Shown {
  /** Sizes with an amount each; none where one amount holds for all. */
  sizes: readonly KeyedValue[]
  /**
   * Turns off the choices, the batch input of amounts, the prompts and the column of operations.
   */
  isLocked: boolean
  /** There are specs to choose among. */
  hasSpecs: boolean
}

export function usageColumns({ sizes, isLocked, hasSpecs }: Shown): Column[] {
  const { materialCostPriceAuth: seesCosts, supplierInfoDataPermission, goodsDataAuthrity } = useUserStore()
  const { goodsDataMaterialBaseEdit, goodsDataMaterialNumberEdit, goodsDataMaterialNumberGet } =
    goodsDataAuthrity
  // Two separate rights: one for what a row is made of, one for the amounts. A lock overrides
  // both.
  const editsRows = goodsDataMaterialBaseEdit && !isLocked
  const editsUsage = goodsDataMaterialNumberEdit && !isLocked

  // A cell that opens a choice. While it is open to the user, an empty one asks for a choice and
  // an arrow is shown; otherwise it shows plain text or a dash.
  const choice = (field: string, title: string, width: number, isOpen = editsRows): Column => ({
    field,
    title,
    width,
    customEditCell: isOpen,
    // The cast only lets a field given as text index the row.
    renderBodyCell: ({ row }) => [
      row[field as 'proColor'] || (isOpen ? h('span', { class: 'text-ink-3' }, '请选择') : '-'),
      isOpen && h(ZdFontIcon, { icon: 'icon-down', class: 'ml-1 text-sm text-ink-3' }),
    ],
  })
  const prompted: Pick<Column, 'renderBodyCell'> = {
    renderBodyCell({ row, column }) {
      const value = row[column.field as keyof UsageRow]
      // An amount of 0 is a real entry and is shown; a plain truth test would hide it behind the
      // prompt.
      if (value !== '' && value !== undefined) return value
      return isLocked ? '' : h('span', { class: 'text-ink-3' }, '点击输入')
    },
  }
  // Serves both the single average amount and each size, so they share four decimals and the batch
  // input.
  const amount = (field: string, title: string): Column => ({
    field,
    title,
    width: 72,
    number: true,
    places: 4,
    popupTitle: '批量输入',
    popupPlaceholder: '输入数量',
    isBatchEdit: editsUsage,
    ...prompted,
  })
  const text = (field: string, title: string): Column => ({
    field,
    title,
    popupTitle: `编辑${title}`,
    popupPlaceholder: `输入${title}`,
    ...prompted,
  })
  // The number of decimals differs: the base price follows the configuration, the purchase price
  // has four.
  const price = (field: string, title: string, places: number): Column => ({
    field,
    title,
    number: true,
    places,
    popupTitle: title,
    popupPlaceholder: '输入金额',
    renderBodyCell: preFixMonySymbol(),
  })
  const when = (holds: boolean, ...columns: Column[]) => (holds ? columns : [])
  // Either one column for the average or one for each size, never both. With no sizes the list of
  // size columns is empty by itself.
  const isDivided = sizes.length > 0

  // The spec is left closed when there is nothing to choose, even for a user who may edit rows.
  return [
    { ...choice('proColor', '成品颜色', 76), fixed: 'left', ellipsis: { lineClamp: 2 } },
    choice('matColor', '物料颜色', 76),
    choice('matSpec', '物料规格', 76, editsRows && hasSpecs),
    ...when(goodsDataMaterialNumberGet && !isDivided, amount('avgNumber', '单件平均用量')),
    ...when(supplierInfoDataPermission, choice('supplierName', '供应商', 120)),
    ...when(seesCosts, price('price', '基础单价', useDefaultConfigStore().materialDecimal)),
    ...when(goodsDataMaterialNumberGet, ...sizes.map(({ id, name }) => amount(String(id), name))),
    { field: 'unit', title: '基础单位' },
    {
      field: 'conversionRate',
      title: '转换系数',
      number: true,
      places: 4,
      popupTitle: '转换系数',
      popupPlaceholder: '输入转换系数',
    },
    ...when(seesCosts, price('purchasePrice', '采购单价', 4)),
    { field: 'purchaseUnit', title: '采购单位' },
    text('materialPart', '使用部位'),
    text('materialPostProcess', '后处理'),
    ...when(editsRows, { field: 'operation', title: '操作', align: 'center' }),
  ]
}

/** The columns that an editor opens for. */
export function editedFields(sizes: readonly KeyedValue[]) {
  // Read at each call, like the rights above, so the list fits the user at that moment.
  const { goodsDataMaterialBaseEdit, goodsDataMaterialNumberEdit } = useUserStore().goodsDataAuthrity
  // Names may be listed that have no column at the time, such as the average while sizes are shown
  // apart.
  return [
    'purchasePrice',
    'conversionRate',
    ...(goodsDataMaterialBaseEdit ? ['price', 'materialPart', 'materialPostProcess'] : []),
    ...(goodsDataMaterialNumberEdit ? ['avgNumber', ...sizes.map(({ id }) => String(id))] : []),
  ]
}
