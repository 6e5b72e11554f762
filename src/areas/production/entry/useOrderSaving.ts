/*
 * Sends the order form as a draft or for good, deletes a draft, and asks before unsaved input is
 * left behind. `save` gives `useDocumentEditor` the checks, the question, the request and the next
 * step; the request sends one order, or a batch if there is a conversion, and `goOn` picks the
 * next page from the numbers that come back. The watcher, the request and `goOn` share `isSaved`
 * and `isTyped`, so the order in which they set them matters.
 */
import { watch } from 'vue'
import { orNothing } from '@/api/orNothing'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { showDone } from '@/kit/overlay/showDone'
import { goBack, navigate, reopenWith } from '@/navigation/router'
import { useBusinessStore } from '@/store/business'
import { useUserStore } from '@/store/user'
import {
  deleteProduceOrderDraft,
  saveProduceOrderDraft,
  saveProduceOrderDrafts,
  submitProduceOrder,
  submitProduceOrders,
} from '../record/orderSaving.api'
import { getWholeProduceOrder } from '../record/orders.api'
import { PRODUCE_TYPE } from '../record/produceOrder'
import { batchContext, convertedOrders, hasSeveralStyles, takeOutSaved, type Conversion } from './conversion'
import { disabledSkuQuestion, piecesCheck } from './entrySkus'
import { orderBody } from './orderBody'
import { saveBatch } from './saveBatch'
import { tradeFlags, type TradeChoices } from './tradeFlags'
import type { useOrderEntry } from './useOrderEntry'

/** Saves an order as a draft or for good; one made of plans or requests becomes one for each style. */
export function useOrderSaving(
  {
    form,
    needs,
    needsQuotation,
    conversion,
    hasBatchNumber,
    orderedQuestion,
    opened,
    mayOverwrite,
  }: ReturnType<typeof useOrderEntry>,
  trade: TradeChoices,
) {
  const user = useUserStore()
  const business = useBusinessStore()
  let isSaved = false
  /** What was typed since then is not part of what is being saved. */
  let isTyped = false
  // It must run within the assignment itself: `goOn` writes `form.ordersSn` and then sets
  // `isSaved`, which a watcher that ran later would reset to false.
  watch(form, () => ([isSaved, isTyped] = [false, true]), { flush: 'sync' })
  const { run, leave } = useDocumentEditor({
    leaveQuestion: () => (isSaved ? undefined : '是否退出生产单编辑？'),
    leaveText: '确定',
  })

  // A pair passes when its first part is truthy. A fee with neither name nor price passes, one
  // with a price but no name does not.
  function checks(): Check[] {
    const isOutsourced = form.type === PRODUCE_TYPE.OUTSOURCED
    return [
      [!hasBatchNumber() || form.produceBatchSn, '请输入生产批次!'],
      [hasSeveralStyles(conversion()) || form.goods, '请选择商品!'],
      [form.type !== PRODUCE_TYPE.BOUGHT || form.supplier, '请选择供应商!'],
      [form.storehouse, '请选择仓库!'],
      [!isOutsourced || form.fees.every(({ name, price }) => name || !price), '请填写完整委外加工费用！'],
      piecesCheck(form, '生产数量不能全部为0'),
      [
        !isOutsourced ||
          !needsQuotation() ||
          !form.supplier ||
          (form.fees.length && form.feeInfo?.quotationOrderId),
        '已开启询价后下单，请导入报价单信息',
      ],
    ]
  }

  // Trade flags go along only when the order is submitted; for a draft `false` is spread, which
  // adds nothing.
  const body = (isDraft: boolean) => ({
    ...orderBody(form, needs.value, { hasProduceBatch: hasBatchNumber(), needsQuotation: needsQuotation() }),
    ...(!isDraft && tradeFlags(form.storehouse?.type, trade, user.permissions)),
  })

  async function saveOne(isDraft: boolean) {
    const save = isDraft ? saveProduceOrderDraft : submitProduceOrder
    const { order } = (await save({ body: body(isDraft) })).data
    // A list of one, so that `goOn` gets the same shape as from a batch.
    return [order.ordersSn]
  }

  function saveConverted(isDraft: boolean, source: Conversion) {
    const save = isDraft ? saveProduceOrderDrafts : submitProduceOrders
    // Built once, because a failure needs the same body again to take the saved orders out of the
    // form. The error is thrown on, so the caller still sees it fail.
    const whole = body(isDraft)
    const orders = convertedOrders(source, whole)
    return saveBatch({ title: '生产单', isDraft }, orders, source.saved, produceOrderSaveList =>
      save({ body: { context: batchContext(source), produceOrderSaveList } }),
    ).catch((error: unknown) => {
      takeOutSaved(source, form, whole)
      throw error
    })
  }

  async function goOn([ordersSn, ...others]: string[], isDraft: boolean) {
    if (!ordersSn || others.length) return goBack()
    if (!isDraft) return navigate('productionDetail', { params: { ordersSn }, replace: true })
    if (conversion()) return navigate('addPro', { params: { ordersSn }, replace: true })
    // Must be read before the next line, whose change to the form sets `isTyped`.
    const isWhole = !isTyped
    form.ordersSn = ordersSn
    reopenWith({ ordersSn })
    // Stays false if somebody typed during the request, so leaving still asks.
    isSaved = isWhole
    opened(await orNothing(getWholeProduceOrder, { query: { ordersSn } }))
  }

  const save = (isDraft: boolean) =>
    run({
      checks,
      attachments: form.attachments,
      mayOverwrite,
      // Empty questions are dropped, so one alone brings no blank line with it.
      question: async () =>
        [await orderedQuestion(), disabledSkuQuestion(form.skus)].filter(Boolean).join('\n'),
      confirmText: '确认',
      async request() {
        const source = conversion()
        // Reset before the body is built; whatever is typed from here on is missing from the
        // request.
        isTyped = false
        // Some orders of a conversion may be there even when it fails.
        business.product.hasCreated = true
        const numbers = await (source ? saveConverted(isDraft, source) : saveOne(isDraft))
        if (numbers.length === 1) await showDone('保存成功！', isDraft ? 500 : 1000)
        return numbers
      },
      next: numbers => goOn(numbers, isDraft),
    })

  const remove = () =>
    run({
      question: '确认删除？',
      confirmText: '确认删除',
      async request() {
        await deleteProduceOrderDraft({ query: { ordersSn: form.ordersSn ?? '' } })
        // Reached only after the deletion succeeded, unlike `hasCreated`, which is set before its
        // request.
        business.product.hasDeleted = true
      },
      done: '删除成功!',
      duration: 300,
    })

  return { save, remove, leave }
}
