import { computed } from 'vue'
import { FACTORY_NAMES, MOVED_FIGURES } from '../factory/factoryColumns'
import type { OrderHead } from '../factory/useOrderHead'
import { isFabric } from '../lines/documentLine'
import { figureColumns, figureSums, shownFigures, type LineFigure } from '../lines/lineFigures'
import { preCutNumber } from '../precut/preCut'
import { preCutFigure } from '../precut/preCutFigure'
import type { IssueLine } from './issueLine'
import type { IssueStock } from './issues.api'
import type { IssueEntry } from './useIssueLines'

/** What the table of an issue tells of each line, and of all. */
export function useIssueTable({ order, readonly }: OrderHead, entry: IssueEntry) {
  const stockOf = (field: keyof IssueStock) => (line: IssueLine) =>
    entry.stocks.value.get(line.materialSkuId)?.[field]
  const preCut = (line: IssueLine) =>
    readonly.value ? line.issuedPreCutNumber : preCutNumber(entry.uses.value, line.materialSkuId, line.number)

  const figures = computed((): LineFigure<IssueLine>[] => {
    const isLinked = Boolean(order.value.link)
    const isEdited = !readonly.value
    const isCompared = isLinked && isEdited
    return shownFigures<IssueLine>([
      { field: 'orderNumber', title: '预计总用量(下单数)', shown: isCompared },
      {
        field: 'predictNumber',
        title: '预计总用量(裁床数)',
        shown: isCompared,
        value: line => (isFabric(line) ? undefined : line.predictNumber),
      },
      { field: 'purchaseNumber', title: '采购数', shown: isCompared },
      { field: 'issueNumber', title: '已发数', shown: isCompared, value: stockOf('issueNumber') },
      {
        field: 'outStorehouseNumber',
        title: '发料仓库存',
        shown: isEdited,
        value: stockOf('outStorehouseNumber'),
      },
      {
        field: 'inStorehouseNumber',
        title: '收料仓库存',
        shown: isEdited,
        value: stockOf('inStorehouseNumber'),
      },
      ...(isEdited ? [] : MOVED_FIGURES),
      { field: 'number', title: '发料数', editType: 'number', places: 4, width: 60, fixed: 'right' },
      preCutFigure('发料', { field: 'issuedPreCutNumber', shown: isLinked, value: preCut, fixed: 'right' }),
    ])
  })

  return {
    columns: computed(() => [...FACTORY_NAMES, ...figureColumns(figures.value)]),
    sums: computed(() => figureSums(figures.value, entry.shown.value)),
  }
}
