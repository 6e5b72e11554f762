import { computed, h } from 'vue'
import { accMul, accSum } from '@/common/decimals'
import { hasRight } from '@/store/authority'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import { isFabric } from '../lines/documentLine'
import { figureColumns, figureSums, shownFigures, type LineFigure } from '../lines/lineFigures'
import { LINE_NAMES } from '../lines/lineNames'
import { preCutNumber } from '../precut/preCut'
import { preCutFigure } from '../precut/preCutFigure'
import type { PickingKind } from './pickingKinds'
import type { PickingEntryLine } from './pickingLines'
import type { OpenPicking } from './usePicking'

type Line = PickingEntryLine
type Figure = LineFigure<Line>
type Value = NonNullable<Figure['value']>

const moneyText = (value?: number) => numberToCurrencyDecimal(value)
const amountOf = ({ number, price }: Line) => accMul(number, price ?? 0)

/** What the table tells of each line, and of all. */
export function usePickingTable(kind: PickingKind, picking: OpenPicking) {
  const { entry, readonly, order, stockOf, hasSurplus, isShort } = picking
  const { isPicking } = kind
  const maySeePrices = hasRight('materialCostPriceGet')

  const preCut: Value = line =>
    readonly.value ? line.pickedPreCutNumber : preCutNumber(entry.uses.value, line.materialSkuId, line.number)

  const figures = computed((): Figure[] => {
    const isLinked = Boolean(order.value.link)
    const isEdited = !readonly.value
    const ofPicking = isPicking && isLinked
    const all: Figure[] = [
      { field: 'needNumber', title: '需求数(下单数)', shown: ofPicking },
      {
        field: 'predictNumber',
        title: '需求数(裁床数)',
        shown: ofPicking,
        value: line => (isFabric(line) ? undefined : line.predictNumber),
      },
      {
        field: 'pickNumber',
        title: isPicking ? '已领数' : '领料数',
        shown: isLinked && (isEdited || !isPicking),
      },
      { field: 'surplusPickNumber', title: '余料数', shown: !isPicking && isLinked && hasSurplus.value },
      { field: 'number', title: `${kind.noun}数`, editType: 'number', places: 4, width: 60 },
      preCutFigure('领料', { field: 'pickedPreCutNumber', shown: ofPicking, value: preCut }),
      {
        field: 'storedNumber',
        title: '当前库存',
        width: 52,
        shown: isEdited,
        value: stockOf,
        renderBodyCell: ({ row }) =>
          h('span', { class: { 'text-danger': isShort(row) } }, String(stockOf(row) ?? '-')),
      },
      { field: kind.waiting, title: `待${kind.verb}`, shown: !isEdited },
      {
        field: 'price',
        title: '单价',
        shown: maySeePrices,
        noSum: true,
        renderBodyCell: ({ row }) => moneyText(row.price),
      },
      {
        field: 'totalPrice',
        title: '总价',
        shown: maySeePrices,
        noSum: true,
        renderBodyCell: ({ row }) => moneyText(amountOf(row)),
      },
    ]
    return shownFigures(all)
  })

  const columns = computed(() => [...LINE_NAMES, ...figureColumns(figures.value)])
  const amount = computed(() => accSum(entry.shown.value.map(amountOf)))
  const sums = computed(() => ({
    ...figureSums(figures.value, entry.shown.value),
    totalPrice: moneyText(amount.value),
  }))

  return { columns, sums, amount: computed(() => (maySeePrices ? moneyText(amount.value) : undefined)) }
}
