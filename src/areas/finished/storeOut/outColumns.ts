// @unocss-include
import { h } from 'vue'
import type { CustomColumn } from '@/kit/columns/customColumns'
import type { TableColumn } from '@/kit/table/types'
import Thumbnail from '@/kit/widgets/Thumbnail.vue'
import type { OutLine } from './storeOutLines'

/** Under this key users choose among the columns. */
export const OUT_COLUMNS_KEY = 'APPCustomColByCKAdd'

const ofOrders = ['number', 'cutBedNumber', 'storeInNumber', 'outNumber'] as const

const columns: (CustomColumn & TableColumn<OutLine>)[] = [
  {
    field: 'goodsImgUrl',
    title: '图片',
    width: 46,
    fixed: 'left',
    renderBodyCell: ({ row }) => h(Thumbnail, { picture: row.goodsImgUrl, class: 'h-7.5 w-7.5' }),
  },
  {
    field: 'goodsName',
    title: '商品',
    width: 100,
    fixed: 'left',
    ellipsis: { lineClamp: 2 },
    renderBodyCell: ({ row }) =>
      h('span', { class: 'text-brand' }, `${row.goodsName ?? ''}（${row.goodsSn ?? ''}）`),
  },
  { field: 'colorName', title: '颜色', width: 60, disabled: true },
  { field: 'sizeName', title: '尺码', width: 60, disabled: true },
  { field: 'skuBarCode', title: '单品条码', width: 110, defaultChecked: false },
  { field: 'num', title: '此次出库', width: 80, number: true, disabled: true },
  { field: 'availableNumber', title: '可用库存数', width: 90, align: 'right' },
  { field: 'number', title: '下单数', width: 72, align: 'right' },
  { field: 'cutBedNumber', title: '裁床数', width: 72, align: 'right' },
  { field: 'storeInNumber', title: '入库数', width: 72, align: 'right' },
  { field: 'outNumber', title: '已出库数', width: 80, align: 'right' },
]
const cost: (typeof columns)[number] = {
  field: 'costPrice',
  title: '成本价',
  width: 80,
  align: 'right',
  renderBodyCell: ({ row }) => `￥${row.costPrice ?? 0}`,
}

export const outColumns = (hasOrders: boolean, maySeeCost: boolean) => [
  ...columns.map(column => ({
    ...column,
    hideItem: !hasOrders && ofOrders.some(one => one === column.field),
  })),
  ...(maySeeCost ? [cost] : []),
]

/** Of each line, these are summed under the table. */
export const OUT_SUMS = ['num', ...ofOrders] as const
