import { computed, reactive, watch } from 'vue'
import { REPORT_TYPE } from '@/areas/nodes'
import type { ChosenStaff } from '@/areas/account'
import { toFileRecords, type UploadItem } from '@/common/attachments'
import { isChangedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { ENTERED } from '@/kit/document/useEntered'
import type { Quantities } from '@/kit/table/skuQuantities'
import { useUserStore } from '@/store/user'
import { NODE_STATE, NODE_TYPE } from './designNode'
import { reportDesignNode, type DesignNodeReport, type ReviewResult } from './designNodes.api'
import { useReportedDesignNode } from './useReportedDesignNode'

/** A report on a node of a design order as it is typed. */
export function useNodeReport(designOrderId: number, nodeId: number | undefined, back: () => void) {
  const { id = 0, name = '' } = useUserStore().userLoginInfo
  const form = reactive({
    /** Unless the user says otherwise, the node stays done or open. */
    state: undefined as number | undefined,
    /** Of a pattern. */
    type: 1,
    result: undefined as ReviewResult | undefined,
    hours: '' as number | '',
    businessTime: Date.now() as number | '',
    /** Of the whole; whoever types none leaves the node as far as it was. */
    percent: '' as number | '',
    numbers: new Map() as Quantities,
    salesman: { id, name } as ChosenStaff | undefined,
    remark: '',
    attachments: [] as UploadItem[],
  })
  const { node, lines, ...reported } = useReportedDesignNode(designOrderId, () => form.numbers)

  const isPattern = computed(() => node.value?.nodeType === NODE_TYPE.PATTERN)
  const isReview = computed(() => node.value?.nodeType === NODE_TYPE.REVIEW)
  const isPercent = computed(() => node.value?.reportType === REPORT_TYPE.PERCENT)
  const isBySku = computed(() => node.value?.reportType === REPORT_TYPE.BY_SKU)
  const state = computed({
    get: () => form.state ?? (node.value?.state === NODE_STATE.DONE ? NODE_STATE.DONE : NODE_STATE.OPEN),
    set: chosen => (form.state = chosen),
  })

  // What was counted for one node is not that of another.
  watch(
    () => node.value?.id,
    () => (form.numbers = new Map()),
  )
  // What is done is done to the full, whichever is chosen first: that, or the node.
  watch([() => form.state, isPercent], ([chosen, countsPercent]) => {
    if (chosen === NODE_STATE.DONE && countsPercent) form.percent = 100
  })

  function body(): DesignNodeReport {
    const designOrderNodeId = node.value?.id ?? 0
    return {
      designNodeState: state.value,
      report: {
        designOrderId,
        designOrderNodeId,
        businessTime: Number(form.businessTime),
        remark: form.remark,
        businessUid: form.salesman?.id ?? 0,
        ...(form.hours !== '' && { realTime: form.hours }),
        ...(isPercent.value && {
          totalReportProgress: form.percent === '' ? reported.progress.value : form.percent,
        }),
        ...(isPattern.value && { type: form.type }),
      },
      reportAttachmentList: toFileRecords(form.attachments),
      ...(isBySku.value && {
        reportDtList: lines.value.map(({ designId, designSkuId, skuId }) => ({
          designOrderId,
          reportId: designOrderNodeId,
          designId,
          designSkuId,
          number: form.numbers.get(skuId) ?? 0,
        })),
      }),
      ...(isReview.value && { designNodeReviewResultId: form.result?.id }),
    }
  }

  const { run, leave } = useDocumentEditor({
    back,
    // All else is quickly chosen again.
    leaveQuestion: () =>
      [form.remark, form.attachments.length, ...form.numbers.values()].some(Boolean) ? ENTERED : undefined,
  })
  /** What a colleague has reported meanwhile must not count twice, nor a node that he has finished be open again. */
  const hasOtherReports = () =>
    isChangedMeanwhile(
      () => reported.load(node.value?.id),
      () => [node.value?.state, node.value?.reportTimes],
      '该节点有新的汇报，请核对后再提交',
    )
  async function submit() {
    if (await hasOtherReports()) return
    await run({
      checks: () => [
        [node.value, '请选择样衣节点'],
        [form.salesman, '请选择业务员！'],
        [!isReview.value || form.result, '请选择审版结果'],
      ],
      attachments: form.attachments,
      request: () => reportDesignNode({ body: body() }),
      done: '汇报成功',
    })
  }

  return {
    ...reported,
    form,
    node,
    state,
    isPattern,
    isReview,
    isPercent,
    isBySku,
    load: () => reported.load(nodeId),
    submit,
    leave,
    /** Somebody has done it: the user himself unless he names another. */
    setSalesman: (chosen: ChosenStaff | undefined) => void (form.salesman = chosen ?? { id, name }),
  }
}
