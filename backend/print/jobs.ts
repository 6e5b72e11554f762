/*
 * Takes print jobs, logs them and reports how far they have got. Sending only stores a task; its
 * status is worked out at each reading from its age and the printer's present state. The fetch
 * endpoints log nothing and return the content itself, either label commands or a page, encoded as
 * base64.
 */
import {
  deleteCloudPrintLog,
  FETCHERS,
  getCloudPrintLogList,
  SENDERS,
  type JobOutcome,
  type PrintJobRequest,
  type PrintTask,
} from '@/areas/print/printing.api'
import { printTypeOf } from '@/common/printTypes'
import { Collection, page } from '../collection'
import { now } from '../company'
import { serve } from '../serve'
import { FIGURES } from './figures'
import { labelCommands } from './labels'
import { printedPage } from './page'
import { printers } from './printers'

const SECOND = 1000
const PATIENCE = 10 * 60 * SECOND

/**
 * The status is left out of the stored task, because it changes with time and with the printer.
 */
const jobs = new Collection<{ id: number; task: Omit<PrintTask, 'status'> }>('打印任务')

/**
 * Gives undefined once the printer is gone, so callers have to allow for that.
 */
const printerOf = ({ deviceId }: { deviceId: string }) => printers.where({ deviceId })[0]

/** A printer takes a few seconds; one that lacks something has ten minutes to get it. */
function statusOf(task: Omit<PrintTask, 'status'>) {
  const age = now() - task.createTime
  const state = printerOf(task)?.statusCode
  // With a ready printer, a task 2 seconds old gives 1, one of 5 seconds gives 2, and from 8
  // seconds on it is 3.
  if (state === 1) return age < 3 * SECOND ? 1 : age < 8 * SECOND ? 2 : 3
  // In state 2 a task gives 1 for ten minutes and 5 after that. Any other state, or a deleted
  // printer, gives 4 at once, even for a task that had reached 3.
  return state === 2 ? (age < PATIENCE ? 1 : 5) : 4
}

/**
 * Takes the first printer of the list; an empty list is answered like a deleted printer, and
 * nothing is logged.
 */
export function send({ printers: [wanted], ...asked }: PrintJobRequest): JobOutcome {
  const printer = wanted && printerOf(wanted)
  if (!printer) return { statusCode: 2, content: '打印机已被删除' }
  const type = printTypeOf(asked.orderType)
  const { orderType, orderSn, goodsList, id, userId, month, type: form } = asked
  // The remark is split off to keep it out of queryParam.
  const { remark: _, ...figures } = (type && FIGURES[type]?.(asked)) ?? {}
  const { brand, deviceId } = printer
  // `form` is the request's own `type`, renamed because that name holds the print type here.
  // Undefined fields vanish in the JSON, and the figures win over equal names before them.
  const queryParam = JSON.stringify({ userId, month, type: form, ...figures })
  const task = { orderType, orderSn, goodsList, id, brand, deviceId, createTime: now(), queryParam }
  // Logged before the offline answer, so a job for an offline printer still appears in the list.
  jobs.insert({ task })
  return printer.statusCode === 3
    ? { statusCode: 2, content: '打印机已离线' }
    : { statusCode: 1, content: '' }
}

for (const sender of Object.values(SENDERS)) serve(sender, ({ body }) => send(body))

for (const fetcher of Object.values(FETCHERS)) {
  serve(fetcher, ({ body }) => {
    // Only an explicit false asks for commands; a request that leaves `preview` out gets the page.
    const content = body.preview === false ? labelCommands(body) : printedPage(body)
    return { object: { cmdContent: Buffer.from(content).toString('base64') } }
  })
}

serve(getCloudPrintLogList, ({ body: { page: number, pageSize, orderType, status, printerName } }) => {
  const found = jobs
    .all()
    .toReversed()
    .map(({ task }) => ({ ...task, status: statusOf(task) }))
    .filter(
      task =>
        (!orderType || task.orderType === orderType) &&
        (!status || task.status === status) &&
        (!printerName || printerOf(task)?.name === printerName),
    )
  // Sorting is stable, so tasks of the same moment keep the reversed order from above.
  const { list, pager } = page(
    found.toSorted((a, b) => b.createTime - a.createTime),
    { page: number, limit: pageSize },
  )
  return { page: pager.page, total: pager.pageCount, rows: list }
})
serve(deleteCloudPrintLog, () => {
  for (const { id } of jobs.all()) jobs.delete(id)
})
