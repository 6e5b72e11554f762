import { computed } from 'vue'
import { FACTORY_NAMES, MOVED_FIGURES } from '../factory/factoryColumns'
import type { FactoryLine } from '../factory/factoryLine'
import type { OrderHead } from '../factory/useOrderHead'
import { figureColumns, figureSums, shownFigures, type LineFigure } from '../lines/lineFigures'
import type { RecoveryStock } from './recoveries.api'
import type { RecoveryEntry } from './useRecoveryLines'

/** What the table of a recovery tells of each line, and of all. */
export function useRecoveryTable({ order, readonly }: OrderHead, entry: RecoveryEntry) {
  const figures = computed((): LineFigure<FactoryLine>[] => {
    const isLinked = Boolean(order.value.link)
    const stock = (field: keyof RecoveryStock, title: string, shown = isLinked): LineFigure<FactoryLine> => ({
      field,
      title,
      shown,
      value: ({ materialSkuId }) => entry.stocks.value.get(materialSkuId)?.[field],
    })
    if (readonly.value) return [...MOVED_FIGURES, { field: 'number', title: '回料数', fixed: 'right' }]
    return shownFigures([
      stock('sumIssueInNumber', '收料'),
      stock('sumPickNumber', '领料'),
      stock('sumRefundNumber', '退料'),
      stock('sumRecoveryNumber', '已回'),
      stock('outStorehouseNumber', '发出仓库存', true),
      {
        field: 'number',
        title: '此次回料',
        editType: 'number',
        places: 4,
        width: 68,
        fixed: 'right',
        isBatchEdit: true,
      },
    ])
  })

  return {
    columns: computed(() => [...FACTORY_NAMES, ...figureColumns(figures.value)]),
    sums: computed(() => figureSums(figures.value, entry.lines.value)),
  }
}
