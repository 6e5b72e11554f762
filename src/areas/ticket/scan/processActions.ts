/*
 * Decides which actions a process of a ticket offers. The reported count picks one of three
 * ordered lists, the user's rights thin it out, and the entry for the leaders is put at the end
 * where there are some.
 */
import type { PermissionKey } from '@/common/permissions'
import type { TicketWorkProcess } from '../record/tickets'

export type ProcessAction =
  | '查看登记明细'
  | '次品返修'
  | '本扎完成'
  | '部分报数'
  | '单工序多扎登记'
  | '清除本工序'
  | '修改日志'
  | '质检'
  | '查看全部负责人'

/**
 * An action without an entry needs no right; where several are listed, one of them is enough.
 */
const RIGHTS: Partial<Record<ProcessAction, PermissionKey[]>> = {
  单工序多扎登记: ['scanTicketReportForBunbles'],
  清除本工序: ['deleteScanTicketReportScope'],
  修改日志: ['operateLog'],
  质检: ['inspectionAdd', 'inspectionDraft'],
}

const OPEN: ProcessAction[] = ['次品返修', '本扎完成', '部分报数', '单工序多扎登记', '修改日志', '质检']
const BEGUN: ProcessAction[] = [
  '查看登记明细',
  '次品返修',
  '本扎完成',
  '部分报数',
  '单工序多扎登记',
  '清除本工序',
  '修改日志',
  '质检',
]
const DONE: ProcessAction[] = ['查看登记明细', '质检', '次品返修', '清除本工序', '修改日志']

/**
 * 30 of 30 is done and so is 31 of 30, but 0 of 0 is not: nothing has been reported there.
 */
export const isDone = ({ ticketReportNumber, ticketTotalReportNumber }: TicketWorkProcess) =>
  ticketReportNumber > 0 && ticketReportNumber >= ticketTotalReportNumber

/** What can be done at a process of the ticket, in the order in which it is offered. */
export function actionsAt(
  process: TicketWorkProcess,
  may: (right: PermissionKey) => boolean,
): ProcessAction[] {
  const isOpen = !process.ticketReportNumber
  const hasLeaders = Boolean(process.leaders?.length)
  const offered = isOpen ? OPEN : isDone(process) ? DONE : BEGUN
  const shown = offered.filter(action => {
    const rights = RIGHTS[action]
    // Where somebody leads the process, these are offered to all.
    const isLoose = isOpen && hasLeaders && (action === '修改日志' || action === '质检')
    return !rights || isLoose || rights.some(may)
  })
  return hasLeaders ? [...shown, '查看全部负责人'] : shown
}
