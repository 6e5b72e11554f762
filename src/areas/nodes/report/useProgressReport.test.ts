/*
 * Runs the report form against a test backend while other saves change the same order behind its
 * back. The tests load a form, alter its node or the stored data, and then look at what the form
 * shows or what the backend holds. Orders are read and prepared with the same API calls that the
 * form itself uses.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, tap } from '@/platform/testing'
import { saveWorkProcess, selectWorkProcessList } from '../record/nodes.api'
import type { OrderNode } from '../record/workProcessNode'
import { queryProduceReportList, saveProgressReport } from './progressReports.api'
import { useProgressReport } from './useProgressReport'

useEmptyScreens()
useBackend('produceOrderSubmit', 'workProcessReportSubmit')

const nodesOf = async (ordersSn: string) => (await selectWorkProcessList({ query: { ordersSn } })).data

/**
 * Runs the composable in the setup of a component that renders nothing. Setup has finished when
 * `mount` returns, so `report` is filled by then.
 */
function open({ ordersSn, id: workProcessId }: OrderNode, reportId?: number) {
  let report: ReturnType<typeof useProgressReport> | undefined
  mount({
    setup() {
      report = useProgressReport({ ordersSn, workProcessId, reportId })
      return () => null
    },
  })
  if (!report) throw new Error('not mounted')
  return report
}

beforeEach(() => logIn(['workProcessReportSubmit'], { token: 'T', cid: 7, id: 1 }))

/** Refuses what goes beyond so many percent. */
async function limitNodes(ordersSn: string, excessLimit: number, isReportAudit = 0) {
  // The whole list is sent back, each node with its own id, since saving takes all nodes of the
  // order at once.
  const workProcessList = (await nodesOf(ordersSn)).map(node => ({
    ...node,
    excessLimit,
    isReportAudit,
    excessHandle: 'ban' as const,
    leaderIds: [],
    materialUnitId: '' as const,
  }))
  await saveWorkProcess({
    body: { ordersSn, workProcessList, workProcessAttachmentList: [], isSynReport: 0 },
  })
}

it('goes by what others have allowed, cut and finished since the form was opened', async () => {
  const ordersSn = 'SC260321'
  await limitNodes(ordersSn, 0)
  const [cutting, sewing] = (await nodesOf(ordersSn)) as [OrderNode, OrderNode]
  const [cut, sewn] = [open(cutting), open(sewing)]
  await Promise.all([cut.load(), sewn.load()])

  // Twice what is left breaks the limit of 0 percent that both forms were loaded with, but fits
  // the 100 percent set next. Submitting passes only because it reads the nodes again.
  const all = new Map([...cut.target.toDo()].map(([skuId, number]) => [skuId, number * 2]))
  await limitNodes(ordersSn, 100)
  for (const { reporters } of [cut, sewn])
    reporters.value = reporters.value.map(reporter => ({ ...reporter, numbers: all }))
  // Cutting goes first: sewing is then submitted by a form that was loaded before these pieces
  // were cut.
  await cut.submit()
  const finished = { ordersSn, workProcessId: sewing.id, workProcessState: 2, businessTime: Date.now() }
  await saveProgressReport({ body: { ...finished, remark: '', reportSaves: [], attachmentList: [] } })
  await sewn.submit()
  // The sewing form was loaded with the node open and its state was not touched, so it takes over
  // the 2 saved meanwhile instead of opening the node again.
  expect((await nodesOf(ordersSn))[1]).toMatchObject({ state: 2, sumReportNumber: 16 })
})

it('offers what is left of another node only once its reports are there', async () => {
  const [cutting, sewing] = (await nodesOf('SC260306')) as [OrderNode, OrderNode]
  const { load, node, target } = open(sewing)
  await load()
  // The setter starts reading and returns at once, so the old node still shows on the next line
  // and the new one has to be polled for.
  node.value = cutting
  expect(node.value.id).toBe(sewing.id)
  await expect.poll(() => node.value?.id).toBe(cutting.id)
  // A maximum of 0 also proves that there are SKUs to look at, as an empty list would give
  // -Infinity.
  expect(Math.max(...target.toDo().values())).toBe(0)
})

it('begins a report of today when another node is chosen than that of a stored one', async () => {
  const [cutting, sewing] = (await nodesOf('SC260306')) as [OrderNode, OrderNode]
  const { data } = await queryProduceReportList({ body: { workProcessId: sewing.id } })
  const [stored] = data
  const { load, node, form, isEdit } = open(sewing, stored?.id)
  await load()
  expect(form.businessTime).toBe(stored?.businessTime)
  form.attachments = [{ id: 7, url: 'a.png' }]

  node.value = cutting
  await expect.poll(() => isEdit.value).toBe(false)
  // The new time is cut down to the full minute and may lag by almost 60 seconds, hence the two
  // minutes.
  expect(Date.now() - Number(form.businessTime)).toBeLessThan(120_000)
  // The file loses its id, so the new report gets a copy and the stored one keeps its own.
  expect(form.attachments).toEqual([{ url: 'a.png' }])
})

it('asks before a stored report is saved over that somebody else has corrected', async () => {
  freshOverlays()
  const ordersSn = 'SC260306'
  await limitNodes(ordersSn, 100, 1)
  const [, node] = (await nodesOf(ordersSn)) as [OrderNode, OrderNode]
  const workProcessId = node.id
  const find = async () => (await queryProduceReportList({ body: { workProcessId } })).data.at(-1)
  const save = (remark: string, id?: number) => {
    const report = { ordersSn, workProcessId, workProcessState: 1, businessTime: Date.now(), remark }
    const reportSaves = [{ report: { id, businessUid: 3 }, reportGoodsList: [] }]
    return saveProgressReport({ body: { ...report, reportSaves, attachmentList: [] } })
  }
  await save('')
  const id = (await find())?.id
  const { load, submit } = open(node, id)
  await load()
  // Changes the report after the form has loaded it, so what was opened no longer matches what is
  // stored.
  await save('数过', id)
  // Not awaited here, because submitting waits for the answer to the question that is tapped
  // below.
  const submitted = submit()
  await expect.poll(() => document.body.textContent).toContain('汇报记录已有新的修改')
  tap('取消')
  await submitted
  // The form still holds the empty remark, so overwriting would have wiped this one.
  expect((await find())?.remark).toBe('数过')
})
