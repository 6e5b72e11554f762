import { closeToast, showFailToast } from 'vant'
import { computed, reactive, ref } from 'vue'
import { RequestError } from '@/api/client'
import type { ApiResponse } from '@/api/reply'
import type { ChosenStaff } from '@/areas/account'
import { copiedFiles, sentItems, type UploadItem } from '@/common/attachments'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useEntered } from '@/kit/document/useEntered'
import { useOverwriting } from '@/kit/document/useOverwriting'
import { usePatience } from '@/kit/page/usePatience'
import { useUserStore } from '@/store/user'
import { askExcess } from '../excess/askExcess'
import { REPORT_TYPE, type OrderNode } from '../record/workProcessNode'
import { saveProgressReport } from './progressReports.api'
import {
  changeReporters,
  newReporter,
  reportSaves,
  storedReporter,
  submittedLines,
  submittedTotal,
  type Reporter,
} from './reporters'
import { useReportedNode } from './useReportedNode'

export interface ReportVisit {
  ordersSn: string
  /** The node to report on; the user chooses one if there is none. */
  workProcessId?: number
  /** The stored report to be changed, and the group that it belongs to. */
  reportId?: number
  groupId?: number
}

const OPEN = 1
const FINISHED = 2
const MINUTE = 60_000
const thisMinute = () => Math.floor(Date.now() / MINUTE) * MINUTE

/** A report on a node as it is typed, from its first look to its saving. */
export function useProgressReport({ ordersSn, workProcessId, reportId, groupId }: ReportVisit) {
  const { id = 0, name = '' } = useUserStore().userLoginInfo
  const target = useReportedNode(ordersSn)
  const { node, changed } = target
  const reporters = ref<Reporter[]>([newReporter({ id, name })])
  const form = reactive({
    percent: '' as number | '',
    state: OPEN,
    businessTime: thisMinute() as number | '',
    remark: '',
    attachments: [] as UploadItem[],
  })

  const entered = useEntered(() => [reporters.value, form.percent, form.remark, form.attachments])

  /** False when another one has been chosen since. */
  async function take(chosen: OrderNode) {
    await target.read(chosen)
    if (node.value !== chosen) return false
    form.state = chosen.state
    return true
  }

  function findStored() {
    const stored = target
      .reportsOn(node.value)
      .filter(report => (groupId ? report.groupId === groupId : report.id === reportId))
    const [first] = stored
    if (first) return { first, stored }
    // What is entered here would add to what somebody else has put in its place.
    const message = '该汇报记录已被修改或删除，请返回查看'
    showFailToast(message)
    throw new RequestError(message)
  }
  const { opened, mayOverwrite } = useOverwriting('汇报记录', async () => findStored().stored)

  /** Fills the form with what is stored. */
  function edit() {
    const { first, stored } = findStored()
    opened(stored)
    const { remark = '', attachmentList = [], businessTime, totalReportProgress = '' } = first
    changed.value = stored
    reporters.value = stored.map(storedReporter)
    Object.assign(form, {
      remark,
      attachments: [...attachmentList],
      businessTime,
      percent: totalReportProgress,
    })
  }

  async function load() {
    await target.load()
    const chosen = target.nodes.value.find(other => other.id === workProcessId)
    if (!chosen) return
    await take(chosen)
    if (reportId) edit()
    entered.begin()
  }

  /** Another node begins a new report; what was typed as a whole is kept. */
  function beginAnew() {
    // The stored one keeps its time, by which wages have their month, and its files.
    if (changed.value.length)
      Object.assign(form, { businessTime: thisMinute(), attachments: copiedFiles(form.attachments) })
    changed.value = []
    reporters.value = reporters.value.slice(0, 1).map(reporter => ({ ...reporter, numbers: new Map() }))
  }
  async function changeNode(chosen: OrderNode | undefined) {
    if (!chosen) return
    // Whoever chooses the one that is shown wants none that is still on its way.
    if (chosen.id === node.value?.id) await target.read(node.value)
    else if (await take(chosen)) beginAnew()
  }

  const lines = computed(() => submittedLines(reporters.value, target.lines.value))
  const total = computed(() => submittedTotal(reporters.value, node.value?.reportType))

  async function send({ id: nodeId, reportType }: OrderNode) {
    const [first, ...others] = changed.value.map(report => report.id)
    const isAlone = reporters.value.length === 1
    const replaced = isAlone ? others : changed.value.map(report => report.id)
    const body = {
      ordersSn,
      workProcessId: nodeId,
      workProcessState: form.state,
      businessTime: Number(form.businessTime),
      remark: form.remark,
      attachmentList: sentItems(form.attachments),
      reportSaves: reportSaves({
        ordersSn,
        reportType,
        reporters: reporters.value,
        lines: target.lines.value,
        percent: form.percent,
        reportId: first,
      }),
      ...(replaced.length && { delReportIds: replaced }),
    }
    try {
      return await saveProgressReport({ body })
    } catch (error) {
      const refused = error instanceof RequestError && (error.reply as ApiResponse | undefined)
      // Somebody else was quicker: a toast is gone before all sizes are read.
      if (refused && Object(refused.data).produceOrderWorkProcess) {
        closeToast()
        await askExcess(refused, lines.value, '汇报')
      }
      throw error
    }
  }

  /** What is said against the report as things stand by now. */
  async function findExcess(chosen: OrderNode) {
    await Promise.all([target.loadNodes(), target.read(chosen)])
    if (changed.value.length) findStored()
    const find = () => target.excess(lines.value, total.value)
    if (!find()) return undefined
    // More may have been cut since the form was opened.
    await target.loadOrder()
    return find()
  }

  const { run, passes, leave } = useDocumentEditor({
    // Another node or reporter is quickly chosen again.
    leaveQuestion: () =>
      total.value || form.percent || form.remark || form.attachments.length ? entered.question() : undefined,
  })
  const patiently = usePatience()

  async function submit() {
    const chosen = node.value
    if (!passes([[chosen, '请选择生产节点']]) || !chosen) return
    const excess = await findExcess(chosen)
    await patiently(async () => {
      // What was typed belonged to the node of the tap.
      if (node.value !== chosen) return
      // Who has not said otherwise leaves the node finished, or open, as somebody else has made it meanwhile.
      const now = target.nodes.value.find(({ id }) => id === chosen.id)
      if (now && form.state === chosen.state) form.state = now.state
      if (excess && !(await askExcess({ data: excess }, lines.value, '汇报'))) return
      await run({
        attachments: form.attachments,
        mayOverwrite: changed.value.length ? mayOverwrite : undefined,
        request: () => send(chosen),
        done: `${changed.value.length ? '编辑' : '新增'}汇报成功`,
        duration: 600,
      })
    })
  }

  return {
    target,
    form,
    reporters,
    load,
    submit,
    leave,
    total,
    node: computed({ get: () => node.value, set: changeNode }),
    isEdit: computed(() => changed.value.length > 0),
    /** People who are known by their WeChat account alone stay. */
    isFixed: computed(() => changed.value.length === 1 && Boolean(changed.value[0]?.isWxBusinessUser)),
    chooseReporters: (users: ChosenStaff[]) =>
      void (reporters.value = changeReporters(reporters.value, users)),
    setState(state: number) {
      form.state = state
      if (state === FINISHED && node.value?.reportType === REPORT_TYPE.PERCENT) form.percent = 100
    },
  }
}
