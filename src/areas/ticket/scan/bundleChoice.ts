import { computed, ref, shallowRef } from 'vue'
import { uniqueArray } from '@/common/lists'
import type { ListedTicket } from '../record/tickets'

const distinct = (ids: readonly (number | undefined)[]) => uniqueArray(ids.flatMap(id => id ?? []))

/** Bundles to be registered together: ticked one by one, or by colour and size. */
export function useBundleChoice(open: () => readonly ListedTicket[]) {
  const ticked = shallowRef<string[]>([])
  /** What was registered since it was ticked needs it no more. */
  const chosen = computed(() => {
    const openSns = new Set(open().map(({ ticketSn }) => ticketSn))
    return ticked.value.filter(sn => openSns.has(sn))
  })
  const chosenSns = computed(() => new Set(chosen.value))
  const colors = ref<number[]>([])
  const sizes = ref<number[]>([])
  const isChosen = ({ ticketSn }: ListedTicket) => chosenSns.value.has(ticketSn)

  /** The chips show what the chosen bundles are. */
  function follow() {
    const tickets = open().filter(isChosen)
    colors.value = distinct(tickets.map(({ colorId }) => colorId))
    sizes.value = distinct(tickets.map(({ sizeId }) => sizeId))
  }
  /** Without any of one kind, the other alone decides. */
  function byChips(newColors: number[], newSizes: number[]) {
    colors.value = newColors
    sizes.value = newSizes
    const fits = (ids: number[], id = 0) => !ids.length || ids.includes(id)
    const hasChips = newColors.length + newSizes.length > 0
    ticked.value = open()
      .filter(({ colorId, sizeId }) => hasChips && fits(newColors, colorId) && fits(newSizes, sizeId))
      .map(({ ticketSn }) => ticketSn)
  }

  return {
    chosen,
    colors,
    sizes,
    isChosen,
    byChips,
    all: computed(() => chosen.value.length > 0 && chosen.value.length === open().length),
    toggle(ticket: ListedTicket) {
      const { ticketSn, colorId = 0, sizeId = 0 } = ticket
      if (isChosen(ticket)) {
        ticked.value = chosen.value.filter(sn => sn !== ticketSn)
        return follow()
      }
      ticked.value = [...chosen.value, ticketSn]
      colors.value = distinct([...colors.value, colorId])
      sizes.value = distinct([...sizes.value, sizeId])
    },
    toggleAll(all: boolean) {
      ticked.value = all ? open().map(({ ticketSn }) => ticketSn) : []
      follow()
    },
  }
}
