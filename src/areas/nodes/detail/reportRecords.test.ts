/*
 * Feeds one node's reports through reportRecords twice, by SKU and as a whole, and compares ids,
 * groups and order. The second run adds a scanned bundle whose id equals that of a report made by
 * hand; both must stay apart.
 */
import { expect, it } from 'vitest'
import { REPORT_TYPE } from '../record/workProcessNode'
import { REPORT_WAY, type ProduceReport } from '../report/progressReport'
import { reportRecords } from './reportRecords'

const report = (id: number, businessTime: number, groupId?: number): ProduceReport => ({
  id,
  groupId,
  businessTime,
  ordersSn: 'SC1',
  workProcessId: 1,
  businessUid: id,
  businessUser: `员工${id}`,
  handlerId: 1,
  handler: '陈锦程',
  createTime: businessTime,
  type: REPORT_WAY.BY_HAND,
})
const ids = (list: ReturnType<typeof reportRecords>) =>
  list.map(({ id, reportIds, members }) => [id, reportIds, members?.map(member => member.id)])

it('shows what several people reported together as one, under the id by which the server knows it', () => {
  const reportRecordList = [report(1, 10), report(2, 30, 2), report(3, 30, 2)]
  // Without businessTime the bundle can be sorted only by its createTime, 20, which puts it
  // between the group at 30 and the report at 10.
  const { businessTime: _, ...bundle } = { ...report(1, 20), skuId: 7, number: 20, colorName: '黑色' }
  const records = { produceOrder: { ordersSn: 'SC1' }, reportRecordList }
  const scanned = { ...records, reportByTotalTicketReportList: [bundle] }

  expect(ids(reportRecords(records, REPORT_TYPE.BY_SKU))).toEqual([
    [2, [2, 3], [3, 2]],
    [1, [1], undefined],
  ])
  // Here the last of the group stands for it, 3 instead of 2.
  const whole = reportRecords(scanned, REPORT_TYPE.WHOLE)
  expect(ids(whole)).toEqual([
    [3, [2, 3], [3, 2]],
    [1, [1], undefined],
    [1, [1], undefined],
  ])
  expect(whole[1]).toMatchObject({ type: REPORT_WAY.SCANNED, reportGoodsList: [{ skuId: 7, number: 20 }] })
})
