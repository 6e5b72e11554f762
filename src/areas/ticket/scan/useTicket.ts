import { showFailToast } from 'vant'
import { computed, ref, shallowRef } from 'vue'
import { RequestError } from '@/api/client'
import { hasRight } from '@/store/authority'
import { useUserStore } from '@/store/user'
import type { BundleTicket, CutSku, ScannedTicket } from '../record/tickets'
import { getOrderCuts, scanTicketSn } from '../record/tickets.api'

export interface Person {
  id?: number
  name?: string
}

/** The ticket that is being reported on, and who is credited. */
export function useTicket() {
  const user = useUserStore()
  const self = (): Person => ({ id: user.userLoginInfo.id, name: user.userLoginInfo.name })

  const found = shallowRef<ScannedTicket>({})
  const bed = shallowRef<{ id: number; produceBatchSn?: string; lines: CutSku[] }>()
  const businessUser = ref(self())
  const loading = ref(false)
  let latest = 0
  /** While it is on its way, a ticket is reloaded too: the one in the worker's hand. */
  let wanted: string | undefined
  /** It was scanned or chosen: whoever has taken it is credited once it is there, whichever request brings it. */
  let isNew = false

  const ticket = computed<BundleTicket | undefined>(() => found.value.workTicket?.workTicketGoodsList[0])
  const cut = computed(() => {
    const { workTicket } = found.value
    return workTicket && ticket.value && { ...workTicket, produceOrdersSn: ticket.value.produceOrdersSn }
  })

  /** Whoever has taken the bundle is credited, else the user himself; a choice by hand stays only while `keeps`. */
  function creditTaker(keeps = false) {
    if (!user.switches.scanTicketDefaultPackageUser || !ticket.value) return
    const { lendPackageUserId: id, lendPackageUserName: name } = ticket.value
    if (id) {
      if (hasRight('scanTicketBusinessUserEdit')) businessUser.value = { id, name }
    } else if (!keeps) businessUser.value = self()
  }
  /** By hand: a ticket that is still on its way comes too late to change it. */
  function credit(person: Person) {
    businessUser.value = person
    isNew = false
  }

  /** It may come late, or not at all: pieces can be reported without it. */
  async function loadBed(request: number) {
    if (!cut.value) return
    const { id, produceOrdersSn: ordersSn } = cut.value
    if (bed.value?.id !== id) bed.value = undefined
    const { order, workTicketList } = (await getOrderCuts({ query: { ordersSn }, hideLoading: true })).data
    if (request !== latest) return
    const lines = workTicketList.find(one => one.id === id)?.workTicketGoodsList ?? []
    bed.value = { id, produceBatchSn: order.produceBatchSn, lines }
  }

  /** Only the ticket that was asked for last comes on the screen; one that is not found leaves what is there. */
  async function load(ticketSn = wanted ?? ticket.value?.ticketSn) {
    if (!ticketSn) return
    const request = ++latest
    wanted = ticketSn
    loading.value = true
    try {
      const { data } = await scanTicketSn({ query: { ticketSn } })
      if (request !== latest) return
      if (!data?.workTicket) return void showFailToast('查询不到该菲票')
      found.value = data
      void loadBed(request)
    } catch (error) {
      if (!(error instanceof RequestError)) throw error
    } finally {
      if (request === latest) {
        loading.value = false
        wanted = undefined
        if (isNew) creditTaker()
        isNew = false
      }
    }
  }

  /** A ticket that was scanned or chosen, or the one on the screen once more. */
  function show(ticketSn?: string) {
    isNew = true
    return load(ticketSn)
  }

  function clear() {
    latest++
    wanted = undefined
    isNew = false
    loading.value = false
    found.value = {}
    bed.value = undefined
    businessUser.value = self()
  }

  return {
    ticket,
    cut,
    processes: computed(() => found.value.workProcessList ?? []),
    bed,
    businessUser,
    loading,
    load,
    show,
    credit,
    creditTaker,
    clear,
  }
}

export type Ticket = ReturnType<typeof useTicket>
