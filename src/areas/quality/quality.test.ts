/*
 * Checks the helpers that turn entered quality lines into what is saved, for inspections, repairs
 * and reworks. The line tests build small lines from the shared sku and sewing, pass them through
 * a helper or two and compare the result. No request is mocked, as the helpers get what they need
 * as arguments.
 */
import { expect, it } from 'vitest'
import { CHECK_IN } from './inspections/inspection'
import {
  copiedLine,
  newInspectionLine,
  presetLines,
  registrants,
  storedLine,
} from './inspections/inspectionLines'
import { readRepairTicketSn } from './repairs/repair'
import { newRepairLine, repairSource, repairTickets, takenFromSku } from './repairs/repairLines'
import { RESULT } from './results/counts'
import { newDefect, reworkLines, reworkLimit, withinRoom } from './rework/defects'

const sku = { skuId: 7, colorId: 1, colorName: '红', sizeId: 2, sizeName: 'M' }
const worker = (businessUid: number, ticketSn: string) => ({
  businessUid,
  businessUName: `工${businessUid}`,
  ticketSn,
})
/**
 * Both did process 5, but on different tickets: taking the first worker gives 1, going by ticket B
 * gives 2.
 */
const sewing = {
  workProcessId: 5,
  workProcessName: '车缝',
  workProcessItem: 2,
  workProcessBusinessUserList: [worker(1, 'A'), worker(2, 'B')],
}

it('charges who had the ticket, and not who did the process first', () => {
  const line = newInspectionLine({
    ...sku,
    skuId: '',
    ticketSn: 'B',
    type: RESULT.DEFECT,
    number: 1,
    workProcessList: [sewing],
    deductSalary: 1,
    charged: [sewing],
  })
  expect(registrants(line)).toBe('工2')
  const stored = storedLine(line, [sku], [sewing], 9)
  // The empty skuId is filled from the SKU with colour 1 and size 2; goodsId is the last argument.
  expect(stored).toMatchObject({ skuId: 7, goodsId: 9 })
  // The process appears twice: type 0 for the work done, type 1 for the deduction, which names the
  // worker.
  expect(stored.workProcessList).toEqual([
    { workProcessId: 5, workProcessName: '车缝', workProcessItem: 2, type: 0 },
    { workProcessId: 5, workProcessName: '车缝', workProcessItem: 2, type: 1, deductionUserId: 2 },
  ])
  // Whoever scans begins with nothing, and nobody is to blame yet.
  const source = { ...sku, skuNumber: 20, workProcessList: [sewing] }
  expect(presetLines([source], CHECK_IN.SCANNED)).toMatchObject([
    { skuId: 7, number: 0, type: '', workProcessList: [] },
  ])
})

it('copies a line without what belongs to its inspection', () => {
  const file = { fileId: 3, url: 'a.jpg', showOrder: 0 }
  const stored = { ...sku, id: 5, inspectionSn: 'ZJ1', type: RESULT.GOOD, number: 1, workProcessList: [] }
  const copy = copiedLine({ ...stored, attachmentList: [{ ...file, id: 9 }] })
  // The file keeps fileId 3 but loses its own id 9, as the line loses id 5 and inspectionSn.
  expect(copy).toEqual({ ...sku, type: RESULT.GOOD, number: 1, workProcessList: [], attachmentList: [file] })
})

it('numbers the tickets of what is repaired, one after the other', () => {
  const lines = [1, 0, 3].map(number =>
    newRepairLine([], {
      ...sku,
      number,
      repair: { chosen: [sewing], workers: { 5: { id: 3, name: '王' } } },
      deduct: { chosen: [sewing], workers: {} },
    }),
  )
  const tickets = repairTickets(lines, { userId: 12, goodsId: 9, now: 1000 })
  // Three lines give two tickets: the one with 0 pieces is left out and uses up no number, so 1000
  // is followed by 1001, each after userId 12.
  expect(tickets.map(({ repairTicketSn }) => repairTicketSn)).toEqual(['121000', '121001'])
  expect(tickets[0]?.workProcessRepairList).toMatchObject([{ workProcessId: 5, repairUserId: 3 }])
  expect(tickets[0]).not.toHaveProperty('workProcessList')
})

it('offers of an inspection what nobody repairs yet, line by line', () => {
  const found = { ...sku, defectiveNumber: 5, repairNoFinishNumber: 2, skuNumber: 9 }
  const { skus, lines } = repairSource(
    {
      order: { goodsId: 9 },
      orderGoodsList: [{ ...sku, workProcessList: [sewing] }],
      inspectionOrderDtDTOList: [
        { ...found, id: 1 },
        { ...found, id: 2 },
      ],
    },
    6,
  )
  // Two records of one colour and size become one SKU, 5 + 5 and 2 + 2, while each record keeps a
  // line with its id as inspectionDtId.
  expect(skus).toMatchObject([{ defectiveNumber: 10, repairNoFinishNumber: 4, options: [sewing] }])
  expect(lines).toMatchObject([
    { inspectionDtId: 1, number: 2 },
    { inspectionDtId: 2, number: 2 },
  ])
  // A new line splits the one that was tapped, and whoever is charged has worked on these pieces.
  const workers = { 5: { id: 1, name: '工1' }, 6: { id: 3, name: '工3' } }
  const added = newRepairLine([], { ...sku, skuId: '', inspectionDtId: 2, deduct: { chosen: [], workers } })
  expect(takenFromSku(skus, added)).toMatchObject({ skuId: 7, inspectionDtId: 2, options: [sewing] })
  // Process 6 is not among the options, so only the worker of process 5 stays.
  expect(takenFromSku(skus, added).deduct?.workers).toEqual({ 5: workers[5] })
})

it('sends pieces back by SKU, and each fault by itself', () => {
  const skus = [{ ...sku, defectiveNumber: 5, canReworkNumber: -1 }]
  // A limit of -1 counts as 0, and so does a size that skus does not have.
  expect(reworkLimit(skus, newDefect(sku))).toBe(0)
  expect(reworkLimit([{ ...sku, canReworkNumber: 3 }], newDefect(sku))).toBe(3)
  expect(reworkLimit(skus, newDefect({ ...sku, sizeId: 3 }))).toBe(0)
  // The last one was of another size before.
  const lines = [2, 0, 3].map(number => newDefect({ ...sku, skuId: number === 3 ? 8 : '', number }))
  const { orderGoodsList, inspectionDtRepairs } = reworkLines(lines, skus, 9)
  // Colour and size decide, so the outdated skuId 8 becomes 7, and 2 + 3 pieces make 5.
  expect(orderGoodsList).toEqual([{ goodsId: 9, skuId: 7, number: 5 }])
  expect(inspectionDtRepairs).toHaveLength(2)
})

// What follows the first mark counts, up to the next mark; an empty rest gives undefined instead
// of ''.
it.each([
  ['https://x.cn/r?repairTicketSn=123', '123'],
  ['repairTicketSn=1repairTicketSn=2', '1'],
  ['https://x.cn/ticket?sn=5', undefined],
  ['repairTicketSn=', undefined],
])('reads the repair ticket in %s', (text, sn) => expect(readRepairTicketSn(text)).toBe(sn))

it('sends back no more than can still go, however many faults a colour and size has', () => {
  const lines = [3, 2].map(number => newDefect({ ...sku, number }))
  const numbers = (canReworkNumber?: number) =>
    withinRoom(lines, [{ ...sku, canReworkNumber }]).map(({ number }) => number)
  // Room goes to the lines in order: of 4 the first takes 3 and leaves 1. A line without room
  // stays with 0, and no canReworkNumber means no limit.
  expect([numbers(4), numbers(2), numbers(-1), numbers()]).toEqual([
    [3, 1],
    [2, 0],
    [0, 0],
    [3, 2],
  ])
})
