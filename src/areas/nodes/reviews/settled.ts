import { confirm } from '@/platform/dialogs'
import { checkAuthorityWithToast } from '@/store/authority'
import { checkReportIsSettle } from '../report/progressReports.api'

const isSettled = (reportId: number) =>
  checkReportIsSettle({ query: { reportId } }).then(
    ({ data }) => data === 1,
    // The server refuses by itself what must not be.
    () => false,
  )

async function explain(showHistory: () => void) {
  const wantsHistory = await confirm({
    message:
      '该汇报记录已经生成对应的薪酬结算记录，无法修改或删除，如果需要修改或删除，可撤销结算记录后再进行操作',
    confirmButtonText: '查看结算记录',
    confirmButtonColor: '#007CFF',
    cancelButtonColor: '#8D8E8E',
  })
  if (wantsHistory && (await checkAuthorityWithToast('remunerationSettlementGet'))) showHistory()
}

/** Whether wages were settled on one of the reports, which then stay as they are: the user is told so. */
export async function areSettled(reportIds: readonly number[], showHistory: () => void) {
  const found = await Promise.all(reportIds.map(isSettled))
  if (found.includes(true)) void explain(showHistory)
  return found.includes(true)
}
