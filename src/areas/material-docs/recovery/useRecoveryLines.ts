import { showFailToast, showSuccessToast } from 'vant'
import { computed, ref, watch } from 'vue'
import { accAdd, accSub } from '@/common/decimals'
import { factoryLine, savedLine, type FactoryLine } from '../factory/factoryLine'
import type { FactoryEntry } from '../factory/useFactoryOrder'
import type { OrderHead } from '../factory/useOrderHead'
import { numberFilling } from '../lines/numberFilling'
import { useSkuFigures } from '../lines/useSkuFigures'
import { queryProduceOrderMaterial } from '../picking/picking.api'
import { getRecoveryStocks, type RecoveryStock } from './recoveries.api'

/** What the factory still has of what it got; nothing where that is not known. */
export function recoverable(stock: Partial<RecoveryStock> = {}) {
  const { sumIssueInNumber: issued, sumRefundNumber: refunded } = stock
  const { sumPickNumber: picked, sumRecoveryNumber: recovered } = stock
  if (issued === undefined || refunded === undefined) return 0
  if (picked === undefined || recovered === undefined) return 0
  return Math.max(0, accSub(accAdd(issued, refunded), accAdd(picked, recovered)))
}

/** The lines of what comes back from a factory. */
export function useRecoveryLines({ order, readonly }: OrderHead) {
  const lines = ref<FactoryLine[]>([])
  const isFilled = ref(false)

  const {
    figures: stocks,
    settled,
    refresh: countStock,
    isKnown,
  } = useSkuFigures(
    () => {
      const { link, from } = order.value
      if (readonly.value || !lines.value.length || !from?.id) return undefined
      const materialSkuIds = lines.value.map(({ materialSkuId }) => materialSkuId)
      return { materialSkuIds, businessSn: link?.ordersSn, outStorehouseId: from.id }
    },
    body => getRecoveryStocks({ body, hideLoading: true }),
  )

  const fillNumbers = numberFilling(lines, settled)
  const fill = () =>
    fillNumbers(({ materialSkuId, number }) => {
      if (!isFilled.value) return 0
      return isKnown() ? recoverable(stocks.value.get(materialSkuId)) : number
    })

  async function refill() {
    // What a factory still has is known once it is chosen.
    if (!order.value.from?.id) return
    await fill()
    if (isFilled.value && !isKnown()) {
      isFilled.value = false
      return showFailToast('库存未加载，请重试')
    }
    showSuccessToast('已更新回料数')
  }
  watch(
    () => order.value.from?.id,
    () => isFilled.value && refill(),
  )

  const entry: FactoryEntry<FactoryLine> = {
    lines,
    shown: lines,
    countStock,
    moved: () =>
      lines.value
        .map(line => line.number && (stocks.value.get(line.materialSkuId)?.sumRecoveryNumber ?? 0))
        .join(),
    async needed(sn) {
      const { data } = await queryProduceOrderMaterial({ query: { produceOrdersSn: sn } })
      return data.map(line => factoryLine(line, 0))
    },
    opened: async saved => saved.map(savedLine),
    copied: async own => [...own],
    async begin(own) {
      lines.value = own
      if (isFilled.value) await fill()
    },
  }

  return {
    ...entry,
    stocks,
    isShort: ({ materialSkuId, number }: FactoryLine) =>
      !readonly.value && number > (stocks.value.get(materialSkuId)?.outStorehouseNumber ?? 0),
    /** Everything that the factory still has, or nothing. */
    isFilled: computed({
      get: () => isFilled.value,
      set(filled) {
        isFilled.value = filled
        if (filled && !isKnown()) void countStock()
        void refill()
      },
    }),
  }
}

export type RecoveryEntry = ReturnType<typeof useRecoveryLines>
