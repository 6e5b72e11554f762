import { showToast } from 'vant'
import { reactive } from 'vue'
import { RequestError } from '@/api/client'
import { SCANNED } from '@/api/orNothing'
import { accAdd } from '@/common/decimals'
import { scanToast } from '@/kit/overlay/scanToast'
import { playSound } from '@/platform/scanSound'
import { scanTicketSnAutoCheckIn } from '../record/tickets.api'

type Tone = Parameters<typeof scanToast>[0]
const show = (message: string, tone: Tone) => showToast({ message, ...scanToast(tone) })

/** So long a refusal stays before the next one takes its place. */
const READING_TIME = 1000

/** Bundles are registered as fast as their tickets are held before the camera; each answer can be seen and heard. */
export function useAutoCheckIn(businessUid: () => number) {
  const sums = reactive({ bundleSn: '-' as string | number, number: 0, bundles: 0, pieces: 0 })
  /** Tickets to be scanned again: sent without an answer. */
  const unanswered = reactive(new Set<string>())
  /** Before the camera, they are read again and again: whatever becomes of that, they are done. */
  const registered = new Set<string>()

  /** The first one is being read. */
  const refusals: [message: string, tone: Tone][] = []

  function showFirst() {
    const [first] = refusals
    if (!first) return
    show(...first)
    setTimeout(() => {
      refusals.shift()
      showFirst()
    }, READING_TIME)
  }

  /** Answers come all at once when the network had stalled. A success can be told from the sums. */
  function say(message: string, tone: Tone) {
    if (tone === 'success') return refusals.length || show(message, tone)
    // A ticket that stays before the camera is refused again and again.
    if (refusals.at(-1)?.[0] === message) return
    refusals.push([message, tone])
    if (refusals.length === 1) showFirst()
  }

  /** Nobody watches the page: what did not arrive has to be heard, and stays there until it is scanned again. */
  async function checkIn(ticketSn: string | undefined) {
    if (!ticketSn) return say('无法识别', 'danger')
    try {
      await register(ticketSn)
      unanswered.delete(ticketSn)
    } catch (error) {
      if (!(error instanceof RequestError)) throw error
      if (registered.has(ticketSn)) return
      unanswered.add(ticketSn)
      playSound('networkError')
    }
  }

  async function register(ticketSn: string) {
    const reply = await scanTicketSnAutoCheckIn({
      query: { ticketSn, businessUid: businessUid() },
      hideLoading: true,
      toastConfig: scanToast('warning'),
      ...SCANNED,
    })
    const { status, message = '', data, action } = reply
    const text = message.replace(/[[\]]/g, '')
    if (status === 200) registered.add(ticketSn)
    if (status === 200 && text === '登记成功' && data) {
      sums.bundleSn = data.bundleSn
      sums.number = data.number
      sums.bundles++
      sums.pieces = accAdd(sums.pieces, data.number)
      say(text, 'success')
      playSound('scanSuccess')
    } else if (status === 200) {
      if (!action) say(text || '已登记，不用重复扫菲', 'warning')
    } else {
      playSound('invalidBarcode')
      say(status === 411 ? text || '登记失败，无负责工序' : message || '接口请求失败', 'danger')
    }
  }
  return { sums, unanswered, checkIn }
}
