import { computed, ref, shallowRef } from 'vue'
import type { ChosenGoods } from '@/areas/goods'
import type { GoodsHead } from '../inspections/inspection'

/** A document whose pieces are looked at or mended. */
export interface ChosenDocument {
  businessItem: number
  businessSn: string
  businessId: number | string
  produceBatchSn?: string
}

/** No document, but a style. */
const STYLE = 0
const nothing: ChosenDocument = { businessItem: STYLE, businessSn: '', businessId: '' }

/** What a form is about: `clear` empties what was entered for another document, `load` brings the data of this one. */
export function useChosenDocument(load: () => Promise<unknown>, clear: () => void) {
  const chosen = ref<ChosenDocument>({ ...nothing })
  const goods = shallowRef<GoodsHead>()
  const isChosen = computed(() =>
    Boolean(chosen.value.businessItem === STYLE ? goods.value : chosen.value.businessSn),
  )

  async function choose(document: Partial<ChosenDocument>, style?: GoodsHead) {
    chosen.value = { ...nothing, ...document }
    goods.value = style
    clear()
    if (!isChosen.value) return
    const own = chosen.value
    try {
      await load()
    } catch (error) {
      // Without its data it is not chosen, so that a picker offers it once more.
      if (own === chosen.value) await choose({ businessItem: own.businessItem })
      throw error
    }
  }

  /** From a picker: whoever taps what is chosen once more keeps what he has entered for it. */
  const take = (document: ChosenDocument) =>
    document.businessSn !== chosen.value.businessSn && choose(document)

  /** The same, of a style. */
  const style = computed({
    get: () =>
      goods.value && {
        id: goods.value.goodsId,
        name: goods.value.goodsName ?? '',
        goodsSn: goods.value.goodsSn,
      },
    set(picked?: ChosenGoods) {
      if (!picked || picked.id === goods.value?.goodsId) return
      const { id: goodsId, name: goodsName, goodsSn, goodsImgUrl } = picked
      void choose({ businessId: goodsId }, { goodsId, goodsName, goodsSn, goodsImgUrl })
    },
  })

  return { chosen, goods, isChosen, choose, take, style }
}
