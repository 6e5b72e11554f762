/*
 * Carries out what a worker does with the ticket in hand: report pieces, clear them, finish a
 * repair, pass the bundle on or go to a related page. A tap on a process opens its actions, and
 * the chosen one either navigates, opens a form or sends a report. Reports share one path, which
 * keeps a sender for each ticket and process, reloads the ticket after the answer and then forgets
 * the sender. Ticket and credited person belong to the `useTicket` result that is passed in, so
 * the page must use that same one.
 */
import { showFailToast, showSuccessToast, showToast } from 'vant'
import type { ApiResponse } from '@/api/reply'
import { finishTicketRepair } from '@/areas/quality'
import type { PermissionKey } from '@/common/permissions'
import { OPERATE_TYPE } from '@/common/states/operateTypes'
import { useOpening } from '@/kit/overlay/useOpening'
import { useOnce } from '@/kit/useOnce'
import { navigate } from '@/navigation/router'
import { alert, confirmInRed } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import type { TicketWorkProcess } from '../record/tickets'
import {
  cancelLendPackage,
  clearTicketReports,
  finishTicket,
  lendPackage,
  lendPackageAllocation,
  reportOnTicket,
} from '../record/tickets.api'
import type { ProcessAction } from './processActions'
import type { Person, Ticket } from './useTicket'

interface Place {
  ticketSn: string
  /** None where the bundle is handed over. */
  workProcessId?: number
}

const NO_TICKET = '不存在扫菲记录，请先选择'

/** What is done at the processes of a ticket. Each report keeps the ticket and the process of its tap. */
export function useReporting({ ticket, businessUser, load, creditTaker }: Ticket) {
  const chosen = useOpening<TicketWorkProcess>()
  // The ticket number is kept with the process because another ticket may be in hand by the time
  // the pieces are entered.
  const part = useOpening<{ process: TicketWorkProcess; ticketSn: string }>()
  const bundles = useOpening<TicketWorkProcess>()

  /** What is on its way, or in doubt: it holds up nothing but itself. */
  const reports = new Map<string, ReturnType<typeof useOnce>>()
  // Ticket 12 at process 7 gives `12:7`; handing the bundle over gives `12:undefined`, so neither
  // holds up the other.
  const placeOf = ({ ticketSn, workProcessId }: Place) => `${ticketSn}:${workProcessId}`

  /** Then the ticket is loaded anew: counts always come from the server. */
  const report = (at: Place, work: () => Promise<Pick<ApiResponse, 'action'>>, done: string) => {
    const place = placeOf(at)
    // Compared by identity after the reload: another person object counts as a new choice, even
    // with the same id.
    const before = businessUser.value
    // An entry goes away only in the callback below, so until then a repeated tap meets the same
    // sender instead of starting a second one.
    const own = reports.get(place) ?? useOnce({ load })
    reports.set(place, own)
    return own.once(() =>
      own.send(work, async ({ action }) => {
        // The server's own words have been shown.
        if (!action && done) showSuccessToast(done)
        // Has to come before the credit, which reads the taker from the loaded ticket. Without an
        // argument it loads the ticket in hand now, which need not be the one reported on.
        await load()
        // Whoever has taken the bundle is credited from now on, unless a choice or another bundle has come since.
        if (!at.workProcessId && businessUser.value === before) creditTaker(true)
        reports.delete(place)
      }),
    )
  }
  // Called only when a request is built, so it names whoever is credited at that moment; a person
  // without an id is sent as 0.
  const credited = () => ({ businessUid: businessUser.value.id ?? 0 })

  function openLog(operateTypes: number[], name: string) {
    if (!ticket.value) return showToast(NO_TICKET)
    const searchKey = `${ticket.value.produceOrdersSn} ${name}`
    void navigate('logQuery', { query: { operateTypes, searchKey } })
  }

  async function allowed(right: PermissionKey, act: () => unknown) {
    if (await checkAuthorityWithToast(right)) await act()
  }

  function act(action: ProcessAction, process: TicketWorkProcess) {
    if (!ticket.value) return
    const { id: workProcessId, workProcessName, leaders = [] } = process
    // Read once, at the tap: a confirmation may stay open while another ticket is scanned, and the
    // request must still go to this one.
    const { id, ticketSn } = ticket.value
    const at = { workProcessId, ticketSn }
    switch (action) {
      case '本扎完成':
        return report(at, () => finishTicket({ query: { ...at, ...credited() } }), '本扎完成报数成功')
      case '部分报数':
        return part.open({ process, ticketSn })
      case '单工序多扎登记':
        return bundles.open(process)
      case '清除本工序':
        return allowed('deleteScanTicketReportScope', async () => {
          if (await confirmInRed('确认清除该记录吗？', '清除'))
            await report(at, () => clearTicketReports({ body: at }), '清除成功')
        })
      case '查看登记明细':
        return navigate('reportDetails', { params: { id: workProcessId, ticketSn } })
      case '质检':
        return navigate('addFinishedInspection', {
          query: { orderType: 2, businessSn: ticketSn, businessId: id },
        })
      case '次品返修':
        return navigate('AddGoodsRepair', { query: { ticketSn, businessId: id, workProcessId } })
      // The right is asked for here because an unreported process with leaders offers this action
      // to users who lack it.
      case '修改日志':
        return allowed('operateLog', () =>
          openLog([OPERATE_TYPE.clearWorkTicketRegist, OPERATE_TYPE.updateWages], workProcessName),
        )
      case '查看全部负责人':
        return alert({
          title: `负责人：${leaders.map(({ leaderName }) => leaderName).join('、')}`,
          message: '',
          closeOnClickOverlay: true,
        })
    }
  }

  // Taking, giving back and handing over a bundle all go through here. The place has no process,
  // which is how `report` knows that the taker may have changed and the credit has to follow.
  const passPackage = async (work: (ticketSn: string) => Promise<ApiResponse>, done: string) => {
    const ticketSn = ticket.value?.ticketSn
    if (ticketSn) await report({ ticketSn }, () => work(ticketSn), done)
    else showToast(NO_TICKET)
  }
  // `isTaken` is the state before the tap: true gives the bundle back, false or nothing takes it.
  const takePackage = (isTaken?: boolean) =>
    passPackage(
      ticketSn => (isTaken ? cancelLendPackage : lendPackage)({ query: { ticketSn } }),
      isTaken ? '完成取消' : '领包成功',
    )
  const handPackage = ({ id = 0 }: Person) =>
    passPackage(
      ticketSn => lendPackageAllocation({ query: { ticketSn, lendPackageUserId: id } }),
      '切换领包人成功',
    )

  function tap(process: TicketWorkProcess) {
    const at = { ticketSn: ticket.value?.ticketSn ?? '', workProcessId: process.id }
    // Its count is about to change.
    if (reports.get(placeOf(at))?.busy.value) return
    // Either is enough: the permission on this process, or the one on the whole ticket.
    if (process.hasWorkProcessEditPermission || ticket.value?.hasWorkProcessReportPermission)
      chosen.open(process)
    else showFailToast('非本工序负责人，无法扫菲，请联系管理员处理')
  }

  return {
    chosen,
    part,
    bundles,
    act,
    tap,
    takePackage,
    handPackage,
    openLog: () =>
      openLog([OPERATE_TYPE.adjustGoodsNum, OPERATE_TYPE.adjustCutBedNum], ticket.value?.ticketSn ?? ''),
    // Ticket and process come from what the form was opened with, not from the ticket now in hand,
    // so pieces counted for one bundle are not put on another.
    reportPart({ process: { id: workProcessId }, ticketSn }: typeof part.given, number: number) {
      const at = { workProcessId, ticketSn }
      return report(at, () => reportOnTicket({ body: { ...at, number, ...credited() } }), '部分报数成功')
    },
    // Unlike a report of pieces, this sends no credited person.
    finishRepair({ id: workProcessId }: TicketWorkProcess) {
      const at = { workProcessId, ticketSn: ticket.value?.ticketSn ?? '' }
      return report(at, () => finishTicketRepair({ query: at }), '')
    },
  }
}
