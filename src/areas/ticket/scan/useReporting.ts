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
  finishBundles,
  finishTicket,
  lendPackage,
  lendPackageAllocation,
  reportOnTicket,
} from '../record/tickets.api'
import type { ProcessAction } from './processActions'
import type { Person, Ticket } from './useTicket'

const NO_TICKET = '不存在扫菲记录，请先选择'

/** What is done at the processes of a ticket. Each report keeps the ticket and the process of its tap. */
export function useReporting({ ticket, businessUser, load, creditTaker }: Ticket) {
  const { once } = useOnce()
  const chosen = useOpening<TicketWorkProcess>()
  const part = useOpening<{ process: TicketWorkProcess; ticketSn: string }>()
  const bundles = useOpening<TicketWorkProcess>()

  /** Then the ticket is loaded anew: counts always come from the server. */
  const report = (work: () => Promise<Pick<ApiResponse, 'action'>>, done: string) =>
    once(async () => {
      const { action } = await work()
      // The server's own words have been shown.
      if (!action && done) showSuccessToast(done)
      await load()
    })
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
    const { id, ticketSn } = ticket.value
    const at = { workProcessId, ticketSn }
    switch (action) {
      case '本扎完成':
        return report(() => finishTicket({ query: { ...at, ...credited() } }), '本扎完成报数成功')
      case '部分报数':
        return part.open({ process, ticketSn })
      case '单工序多扎登记':
        return bundles.open(process)
      case '清除本工序':
        return allowed('deleteScanTicketReportScope', async () => {
          if (await confirmInRed('确认清除该记录吗？', '清除'))
            await report(() => clearTicketReports({ body: at }), '清除成功')
        })
      case '查看登记明细':
        return navigate('reportDetails', { params: { id: workProcessId, ticketSn } })
      case '质检':
        return navigate('addFinishedInspection', {
          query: { orderType: 2, businessSn: ticketSn, businessId: id },
        })
      case '次品返修':
        return navigate('AddGoodsRepair', { query: { ticketSn, businessId: id, workProcessId } })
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

  /** Whoever has the bundle is credited from now on. */
  const passPackage = async (work: (ticketSn: string) => Promise<ApiResponse>, done: string) => {
    const ticketSn = ticket.value?.ticketSn
    if (!ticketSn) return void showToast(NO_TICKET)
    await report(() => work(ticketSn), done)
    creditTaker(true)
  }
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
    reportPart: ({ process, ticketSn }: typeof part.given, number: number) =>
      report(
        () => reportOnTicket({ body: { workProcessId: process.id, ticketSn, number, ...credited() } }),
        '部分报数成功',
      ),
    reportBundles: ({ id: workProcessId }: TicketWorkProcess, ticketSnList: string[]) =>
      report(
        () => finishBundles({ body: { workProcessId, ticketSnList, ...credited() } }),
        '单工序多扎登记成功',
      ),
    finishRepair: ({ id: workProcessId }: TicketWorkProcess) =>
      report(
        () => finishTicketRepair({ query: { workProcessId, ticketSn: ticket.value?.ticketSn ?? '' } }),
        '',
      ),
  }
}
