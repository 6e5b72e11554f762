import { computed, ref, type Ref } from 'vue'
import type { Side } from '@/areas/warehouse-docs'
import { copiedFiles, type UploadItem } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { isMovedMeanwhile } from '@/kit/document/isMovedMeanwhile'
import { useDocumentEditor } from '@/kit/document/useDocumentEditor'
import { useEntered } from '@/kit/document/useEntered'
import { navigate } from '@/navigation/router'
import { AWAITED, VERB } from './recordKinds'
import {
  getAwaitedIn,
  getAwaitedInOf,
  getAwaitedOut,
  getAwaitedOutOf,
  getStoredIn,
  getStoredOut,
  giveUpIn,
  giveUpOut,
  revokeStoredIn,
  revokeStoredOut,
  type FinishedRecordDetail,
  type FinishedRecordLine,
  type FinishedRecordOrder,
} from './records.api'

/** As its route names it. */
export interface RecordInputs {
  ordersSn?: string
  /** "0" for what waits, "1" for what was moved. */
  orderType?: string
  /** Of the document that it comes from. */
  businessSn?: string
}

/** What waits can be moved or given up; `done` has nothing more to move. */
type Stage = 'waiting' | 'done' | 'givenUp' | 'posted' | 'revoked'

export interface RecordLine extends FinishedRecordLine {
  waiting: number
  /** So far, or by this record. */
  moved: number
  /** Now. */
  num: number
}

/** What differs between the two directions. */
const SIDES = {
  in: {
    route: 'FinishedInOrderDetail',
    awaited: getAwaitedIn,
    awaitedOf: getAwaitedInOf,
    posted: getStoredIn,
    giveUp: giveUpIn,
    revoke: revokeStoredIn,
    rights: { giveUp: 'goodsStoreInOrderTerminate', revoke: 'goodsStoreInOrderDestroy' },
    fields: ['winNumber', 'inNumber'],
  },
  out: {
    route: 'FinishedOutOrderDetail',
    awaited: getAwaitedOut,
    awaitedOf: getAwaitedOutOf,
    posted: getStoredOut,
    giveUp: giveUpOut,
    revoke: revokeStoredOut,
    rights: { giveUp: 'goodsStoreOutOrderTerminate', revoke: 'goodsStoreOutOrderDestroy' },
    fields: ['woutNumber', 'outNumber'],
  },
} as const

const STAGES: Record<number, Stage> = {
  [AWAITED.NONE]: 'done',
  [AWAITED.GIVEN_UP]: 'givenUp',
  [AWAITED.REVOKED]: 'revoked',
}

/** Finished goods on their way into a warehouse or out of it. `defects` are what else is counted of them. */
export function useFinishedRecord(
  side: Side,
  { ordersSn, orderType, businessSn }: RecordInputs,
  defects?: Ref<unknown>,
) {
  const { route, rights, fields, ...calls } = SIDES[side]
  const verb = VERB[side]
  const isPosted = orderType === '1'

  const order = ref<FinishedRecordOrder>()
  const lines = ref<RecordLine[]>([]) as Ref<RecordLine[]>
  const files = ref<UploadItem[]>([])
  const details = ref<{ businessTime: number | ''; paymentTime: number | ''; remark: string }>({
    businessTime: '',
    paymentTime: '',
    remark: '',
  })
  const entered = useEntered(() => [lines, files, details, defects].map(part => part?.value))

  async function fetch() {
    if (ordersSn && isPosted) return calls.posted({ query: { ordersSn } })
    if (ordersSn) return orderType === '0' ? calls.awaited({ query: { ordersSn } }) : undefined
    return businessSn ? calls.awaitedOf({ query: { businessSn } }) : undefined
  }
  const isWaiting = () => stage.value === 'waiting'
  function show({ order: loaded, orderGoodsList = [], attachmentList = [] }: FinishedRecordDetail) {
    const wasWaiting = isWaiting()
    order.value = loaded
    const found = orderGoodsList.map(line => {
      const waiting = line[fields[0]] ?? 0
      return { ...line, waiting, moved: (isPosted ? line.number : line[fields[1]]) ?? 0, num: waiting }
    })
    // Others have moved some: what was typed stays, as far as there is so much left; who wanted all gets the rest.
    if (wasWaiting && isWaiting()) {
      const now = new Map(found.map(line => [line.skuId, line]))
      lines.value = lines.value.flatMap(({ skuId, num, waiting }) => {
        const line = now.get(skuId)
        const isAll = num > 0 && num === waiting
        return line ? { ...line, num: isAll ? line.waiting : Math.min(num, line.waiting) } : []
      })
      return
    }
    lines.value = found
    details.value = {
      // What comes in is booked today; what is sent keeps the day of its document.
      businessTime: isPosted || side === 'out' ? loaded.businessTime : Date.now(),
      paymentTime: loaded.paymentTime || '',
      remark: loaded.remark ?? '',
    }
    // What is moved now becomes a record of its own.
    files.value = isWaiting() ? copiedFiles(attachmentList) : attachmentList
  }
  async function load() {
    const reply = await fetch()
    if (reply) entered.fill(() => show(reply.data))
  }

  const stage = computed((): Stage | undefined => {
    if (!order.value) return undefined
    if (isPosted) return order.value.state === AWAITED.REVOKED ? 'revoked' : 'posted'
    return STAGES[order.value.state] ?? 'waiting'
  })

  const { run, passes, leave } = useDocumentEditor({
    load,
    leaveQuestion: () => (isWaiting() ? entered.question() : undefined),
  })
  const query = () => ({ ordersSn: order.value?.ordersSn ?? '' })
  const sum = (field: 'waiting' | 'moved' | 'num') => accSum(lines.value.map(line => line[field]))

  return {
    side,
    isPosted,
    verb,
    order,
    lines,
    files,
    details,
    load,
    stage,
    query,
    run,
    passes,
    leave,
    sums: computed(() => ({ waiting: sum('waiting'), moved: sum('moved'), num: sum('num') })),

    /** What can be taken back. */
    actions: computed(() => {
      if (stage.value === 'waiting' && order.value?.state === AWAITED.PART) {
        const act = () =>
          run({
            question: `确认将剩余待${verb}数标记放弃${verb}？`,
            confirmText: `放弃${verb}`,
            cancelled: side === 'in' ? '取消' : undefined,
            request: () => calls.giveUp({ query: query() }),
            done: '操作成功！',
            next: load,
          })
        return [{ text: `放弃${verb}`, rights: [rights.giveUp], danger: true, act }]
      }
      if (stage.value !== 'posted') return []
      const act = () =>
        run({
          question: '确认要撤销该单据吗？',
          confirmText: '撤销',
          cancelled: side === 'in' ? '取消' : undefined,
          request: () => calls.revoke({ query: query() }),
          done: '操作成功！',
          next: load,
        })
      return [{ text: '撤销', rights: [rights.revoke], danger: true, act }]
    }),

    /** Moves a batch, and shows the record of it. */
    async post(request: () => Promise<{ data: { order: { ordersSn: string } } }>) {
      if (await isMovedMeanwhile(load, () => (isWaiting() ? sum('waiting') : 0), verb)) return
      await run({
        checks: () => [[lines.value.some(({ num }) => num), `${verb}数量不能全为0！`]],
        attachments: files.value,
        question: `确认${verb}？`,
        confirmText: '确认',
        isForward: true,
        request,
        done: '操作成功！',
        next: ({ data }) =>
          navigate(route, { query: { ordersSn: data.order.ordersSn, orderType: '1' }, replace: true }),
      })
    },
  }
}

export type FinishedRecord = ReturnType<typeof useFinishedRecord>
