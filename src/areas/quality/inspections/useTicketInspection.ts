import { reactive } from 'vue'
import { RequestError } from '@/api/client'
import { SCANNED } from '@/api/orNothing'
import { accSum } from '@/common/decimals'
import { playSound } from '@/platform/scanSound'
import { nativeAlert, nativeToast } from '@/platform/shell/nativeDialogs'
import { RESULT, type Result } from '../results/counts'
import type { SkuFields } from '../results/qualityLine'
import { INSPECTED } from './inspection'
import { scanTicket, scanTicketInfo } from './inspections.api'
import type { InspectionForm } from './useInspectionForm'

/** The camera reads a ticket many times while it is held before it. */
const PAUSE = 2000

export const PIECES: Record<Result, string> = {
  [RESULT.GOOD]: '合格品',
  [RESULT.DEFECT]: '次品',
  [RESULT.SCRAP]: '废品',
}

type ScannedPiece = SkuFields & { ticketSn: string }

/** Each scan of a ticket is one piece with the result that is chosen at that moment. */
export function useTicketInspection({ chosen, isComing, lines, choose, make }: InspectionForm) {
  const state = reactive({
    type: RESULT.GOOD as Result,
    counts: { [RESULT.GOOD]: 0, [RESULT.DEFECT]: 0, [RESULT.SCRAP]: 0 },
  })
  const records: { ticketSn: string; type: Result }[] = []
  /** For an answer, or for whoever has to read a refusal. */
  let isWaiting = false
  let lastRead = -PAUSE

  const ofTicket = (ticketSn: string) => lines.value.filter(line => line.ticketSn === ticketSn)

  function say(type: Result, by: 1 | -1) {
    state.counts[type] += by
    nativeToast(`${PIECES[type]}已${by > 0 ? '记录' : '撤销'}`)
    playSound('scanSuccess')
  }

  function record({ ticketSn, skuId, colorId, colorName, sizeId, sizeName }: ScannedPiece, type: Result) {
    // The ticket is held before the camera until somebody hears that it was counted.
    lastRead = Date.now()
    const line = ofTicket(ticketSn).find(one => !one.type || one.type === type)
    if (line) Object.assign(line, { type, number: line.number + 1 })
    else
      lines.value = [
        ...lines.value,
        make({ ticketSn, skuId, colorId, colorName, sizeId, sizeName, type, number: 1 }),
      ]
    say(type, 1)
  }

  async function begin(ticketSn: string, type: Result) {
    const before = chosen.value
    const { data, message } = await scanTicketInfo({ query: { ticketSn }, noErrorToast: true, ...SCANNED })
    // By hand, he may have been faster.
    if (chosen.value !== before) return
    if (!data) return nativeAlert(message)
    const { produceOrdersSn: businessSn, produceOrderId: businessId, produceBatchSn, ...piece } = data
    await choose({ businessItem: INSPECTED.PRODUCE_ORDER, businessSn, businessId, produceBatchSn })
    record(piece, type)
  }

  async function add(ticketSn: string, type: Result) {
    const own = chosen.value
    const { businessItem, businessId, businessSn } = own
    if (!businessItem || !businessSn) return begin(ticketSn, type)
    const query = { businessItem, businessId, businessSn, ticketSn }
    const { data, message } = await scanTicket({ query, noErrorToast: true, ...SCANNED })
    // The form may be about something else by now.
    if (own !== chosen.value) return
    const isFull = data && accSum(ofTicket(data.ticketSn).map(({ number }) => number)) >= data.number
    if (!data || isFull) {
      playSound('scanFail')
      return nativeAlert(
        data ? `记录失败，记录数不可超过当扎菲票数（${data.number}）件，请检查是否重复记录` : message,
      )
    }
    record(data, type)
    records.push({ ticketSn: data.ticketSn, type })
  }

  async function read(ticketSn = '') {
    // The lines of what was chosen would take the place of the piece.
    if (isWaiting || isComing.value || Date.now() - lastRead < PAUSE) return
    isWaiting = true
    lastRead = Date.now()
    try {
      await add(ticketSn, state.type)
    } catch (error) {
      if (!(error instanceof RequestError)) throw error
      playSound('scanFail')
      await nativeAlert(error.message)
    } finally {
      isWaiting = false
    }
  }

  function undo() {
    const last = records.pop()
    if (!last) return
    const line = ofTicket(last.ticketSn).findLast(({ type, number }) => type === last.type && number)
    if (line) line.number--
    say(last.type, -1)
  }

  return { state, read, undo }
}
