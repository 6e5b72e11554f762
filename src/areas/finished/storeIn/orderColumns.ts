// @unocss-include
import { h } from 'vue'
import { showToast } from 'vant'
import ZdFontIcon from '@/kit/icons/ZdFontIcon.vue'
import type { CustomColumn } from '@/kit/columns/customColumns'
import type { TableColumn } from '@/kit/table/types'

/** Under this key users choose among the columns. */
export const ORDER_COLUMNS_KEY = 'APPCustomColByRKAdd'

/**
 * The help behind the `noStoreInNumber` header: cut pieces less those already stored in, so 50 cut
 * and 20 stored in would read as 30. This only words the formula; the column shows the field as
 * its line carries it.
 */
const explain = () => showToast('裁床数-已入库数')

/** Of one production order, while its pieces are stored in. */
export const ORDER_COLUMNS: (CustomColumn & TableColumn)[] = [
  {
    field: 'sizeName',
    title: '尺码',
    width: 100,
    align: 'center',
    fixed: 'left',
    disabled: true,
    ellipsis: { lineClamp: 2 },
  },
  { field: 'skuBarCode', title: '单品条码', width: 100, align: 'center', defaultChecked: false },
  { field: 'number', title: '此次入库', width: 100, align: 'center', number: true, disabled: true },
  { field: 'sumProduceStoreInNumber', title: '生产入库', width: 100, align: 'center' },
  { field: 'storeInNumber', title: '成品已入库', width: 100, align: 'center' },
  {
    field: 'noStoreInNumber',
    title: '未入库数',
    width: 100,
    align: 'center',
    defaultChecked: false,
    // Drawn by hand so that the header can take a click: the span listens, so its text and its
    // icon both open the toast. The text repeats `title`, so the two have to be changed together.
    renderHeaderCell: () =>
      h('span', { onClick: explain }, [
        '未入库数',
        h(ZdFontIcon, { icon: 'help', class: 'ml-1 text-brand' }),
      ]),
  },
  { field: 'produceStoreInTerminateNumber', title: '成品放弃入库', width: 100, align: 'center' },
  { field: 'cutBedNumber', title: '裁床数', width: 100, align: 'center' },
]
