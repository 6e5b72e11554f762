import { computed, h } from 'vue'
import { accMul, accSum } from '@/common/decimals'
import HelpMark from '@/kit/fields/HelpMark.vue'
import type { TableColumn } from '@/kit/table/types'
import { includeAuthoritySync } from '@/store/authority'
import { numberToCurrencyDecimal } from '@/store/materialNumbers'
import { isFabric } from '../lines/documentLine'
import { preCutNumber } from '../precut/preCut'
import type { PickingKind } from './pickingKinds'
import type { PickingEntryLine } from './pickingLines'
import type { OpenPicking } from './usePicking'

type Line = PickingEntryLine
type Value = (line: Line) => number | undefined

interface Figure extends TableColumn<Line> {
  /** Computed from the line; else it is in the line's own field. */
  value?: Value
  /** Unless told otherwise, the column is summed. */
  noSum?: true
  shown?: boolean
}

const PRE_CUT =
  '将领料数作用到商品单品维度，计算出单品预裁数后相加\n【商品单品预裁数】=发料数*单品预计用量占比/单品单件用量（含损耗率）'

const moneyText = (value?: number) => numberToCurrencyDecimal(value)
const amountOf = ({ number, price }: Line) => accMul(number, price ?? 0)

/** What the table tells of each line, and of all. */
export function usePickingTable(kind: PickingKind, picking: OpenPicking) {
  const { entry, readonly, order, stocks, hasSurplus, isShort } = picking
  const isPicking = kind.noun === '领料'
  const maySeePrices = includeAuthoritySync('materialCostPriceGet').check

  const preCut: Value = line =>
    readonly.value ? line.pickedPreCutNumber : preCutNumber(entry.uses.value, line.materialSkuId, line.number)
  const stockOf: Value = ({ materialSkuId }) => stocks.value.get(materialSkuId)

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
      {
        field: 'pickedPreCutNumber',
        title: '领料预裁数',
        width: 56,
        shown: ofPicking,
        value: preCut,
        noSum: true,
        renderHeaderCell: () => ['领料预裁数', h(HelpMark, { title: '领料预裁数', message: PRE_CUT })],
      },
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
    return all.filter(({ shown }) => shown !== false)
  })

  const valueIn = ({ field, value }: Figure): Value => value ?? (line => line[field as 'number'])
  const columns = computed((): TableColumn<Line>[] =>
    figures.value.map(({ value, noSum, shown, ...figure }) => ({
      align: 'right',
      ...(value && { renderBodyCell: ({ row }) => value(row) ?? '-' }),
      ...figure,
    })),
  )
  const amount = computed(() => accSum(entry.shown.value.map(amountOf)))
  const sums = computed(() => {
    const summed = figures.value.filter(({ noSum }) => !noSum)
    const sumOf = (figure: Figure) => {
      const values = entry.shown.value.map(valueIn(figure)).filter(value => value !== undefined)
      return values.length ? accSum(values) : '-'
    }
    return {
      ...Object.fromEntries(summed.map(figure => [figure.field, sumOf(figure)])),
      totalPrice: moneyText(amount.value),
    }
  })

  return { columns, sums, amount: computed(() => (maySeePrices ? moneyText(amount.value) : undefined)) }
}
