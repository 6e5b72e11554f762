import { showSuccessToast, showToast } from 'vant'
import { computed, onScopeDispose, ref } from 'vue'
import { nothingIfRefused } from '@/api/refusal'
import { groupBy } from '@/common/lists'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { isFabric } from '../lines/documentLine'
import { useProduceNeeds } from '../precut/useProduceNeeds'
import { FILL_RULE, quantityByRule, sparesFabric } from './fillRules'
import { queryPickOrderMaterial, queryProduceOrderMaterial, type PickingLine } from './picking.api'
import {
  neededLine,
  savedLine,
  takenLine,
  withNeeds,
  withSurplus,
  type PickingEntryLine,
} from './pickingLines'

/** The lines of a picking or a return, and what fills their quantities. */
export function usePickingLines(isPicking: boolean) {
  const defaults = useDefaultConfigStore()
  const all = ref<PickingEntryLine[]>([])
  const hidesFabric = ref(false)
  const rule = ref(defaults.checkedRule)
  const isSurplusFilled = ref(false)
  const { canFillByCut, uses, load } = useProduceNeeds()

  const lines = computed({
    get: () => all.value,
    set(changed) {
      all.value = [...groupBy(changed, ({ materialId }) => materialId).values()].flat()
      hidesFabric.value = false
    },
  })
  const shown = computed(() => {
    const trims = all.value.filter(line => !isFabric(line))
    // Where there is nothing else, hiding the fabric would leave nothing.
    if (!hidesFabric.value || !trims.length) return all.value
    return trims.sort((a, b) => a.materialId - b.materialId || a.materialSkuId - b.materialSkuId)
  })

  /** Tells lines what their document says of them now. */
  async function comparison(sn: string): Promise<(own: PickingEntryLine[]) => PickingEntryLine[]> {
    if (isPicking) {
      const order = await load(sn)
      return own => withNeeds(own, order)
    }
    const { data } = await queryPickOrderMaterial({ query: { ordersSn: sn } })
    return own => withSurplus(own, data)
  }
  const compared = async (sn: string, own: PickingEntryLine[]) => (await comparison(sn))(own)

  /** Whether others have taken or given back some of the same since: the lines then say so. */
  async function isMovedMeanwhile(sn: string) {
    const compare = await comparison(sn)
    const moved = isPicking ? 'pickNumber' : 'surplusPickNumber'
    const sumsOf = (own: PickingEntryLine[]) => own.map(line => line.number && (line[moved] ?? 0)).join()
    const now = compare(all.value)
    // Of a line that was just entered, nobody has seen any.
    const isKnown = (_: unknown, index: number) => all.value[index]?.[moved] !== undefined
    if (sumsOf(now.filter(isKnown)) === sumsOf(all.value.filter(isKnown))) return false
    all.value = now
    return true
  }

  /** Those of the document that is picked for, or given back from. */
  async function needed(sn: string) {
    if (!isPicking) return (await queryPickOrderMaterial({ query: { ordersSn: sn } })).data.map(takenLine)
    const { data } = await queryProduceOrderMaterial({ query: { produceOrdersSn: sn } })
    return compared(sn, data.map(neededLine))
  }

  function begin(own: PickingEntryLine[]) {
    lines.value = own
    isSurplusFilled.value = false
  }

  /** Those of a saved document; a draft may belong to another one. */
  async function open(saved: PickingLine[], draftOf?: string) {
    const own = saved.map(savedLine)
    // That one may have been deleted since: the draft can still be changed and deleted.
    begin((draftOf && (await compared(draftOf, own).catch(nothingIfRefused))) || own)
  }

  let telling = 0
  onScopeDispose(() => clearTimeout(telling))
  function tell(message: string, after: number) {
    clearTimeout(telling)
    telling = window.setTimeout(() => showToast(message), after)
  }

  function fillBy(chosen: number) {
    rule.value = chosen
    defaults.checkedRule = chosen
    for (const line of all.value) line.number = quantityByRule(line, chosen)
    hidesFabric.value = sparesFabric(chosen)
  }
  const FILLED = '已更新数据，\n如果有设定领料取整方式会根据计算结果取整。'

  return {
    lines,
    shown,
    uses,
    needed,
    isMovedMeanwhile,
    begin,
    open,

    rule: computed({
      get: () => rule.value,
      set(chosen) {
        if (chosen === rule.value) return
        if (chosen === FILL_RULE.CUT && !canFillByCut.value) return void showToast('无对应裁床数可以获取')
        fillBy(chosen)
        tell(FILLED, 500)
      },
    }),
    /** Fills new lines by the rule that was chosen last. */
    fill() {
      if (!isPicking) return
      const isImpossible = defaults.checkedRule === FILL_RULE.CUT && !canFillByCut.value
      if (isImpossible) showToast('无对应裁床数可以获取，已切换')
      fillBy(isImpossible ? FILL_RULE.ORDERED : defaults.checkedRule)
      tell(FILLED, isImpossible ? 2000 : 500)
    },

    /** Of a return: gives back all that production has left. */
    isSurplusFilled: computed({
      get: () => isSurplusFilled.value,
      set(filled) {
        isSurplusFilled.value = filled
        for (const line of all.value) line.number = filled ? Math.max(0, line.surplusPickNumber ?? 0) : 0
        hidesFabric.value = filled
        showSuccessToast('已更新数据')
      },
    }),
  }
}
