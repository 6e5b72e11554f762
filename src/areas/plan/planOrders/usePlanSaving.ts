/*
 * Sends the plan entry to the server, as a draft or for good, and then decides which screen comes
 * next. A single plan goes out as entry.body(); a conversion goes out as a batch of
 * entry.bodies(). Both ways end in a list of order numbers, which goOn reads. The batch shares the
 * map saved with the entry, whose takeOutSaved looks up there which plans are done.
 */
import { disabledSkuQuestion, piecesCheck, saveBatch } from '@/areas/production'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { showDone } from '@/kit/overlay/showDone'
import { renew } from '@/kit/page/useLoad'
import { goBack, navigate } from '@/navigation/router'
import { deletePlanDraft, savePlanDraft, savePlanDrafts, submitPlan, submitPlans } from './planOrders.api'
import type { PlanEntry } from './usePlanEntry'

/** Saves a plan as a draft or for good; of requests, one for each style and request. */
export function usePlanSaving(entry: PlanEntry) {
  const { form, isConversion, saved } = entry
  const { run, leave } = useDocumentEditor({
    list: 'planOrder',
    leaveQuestion: () => (entry.isStored() ? undefined : '是否退出计划单编辑'),
    leaveText: '确定',
  })

  const checks = (): Check[] => [
    [form.goods, '请选择商品'],
    [form.storehouse, '请选择仓库'],
    [form.businessTime, '请选择业务日期'],
    piecesCheck(form, '计划数量不能全部为空'),
  ]

  async function saveOne(isDraft: boolean) {
    const { order } = (await (isDraft ? savePlanDraft : submitPlan)({ body: entry.body() })).data
    return [order.ordersSn]
  }
  function saveAll(isDraft: boolean) {
    const send = isDraft ? savePlanDrafts : submitPlans
    return saveBatch({ title: '计划单', isDraft }, entry.bodies(), saved, producePlanOrderSaveList =>
      send({ body: { context: { businessSource: 17 }, producePlanOrderSaveList } }),
    ).catch((error: unknown) => {
      // Part of the batch may be stored by now. Its lines leave the form, so that another attempt
      // does not plan them twice; the error goes on, so that the failure is not taken for a
      // success.
      entry.takeOutSaved()
      throw error
    })
  }

  // No number, or several, leave no single plan to show. A draft that keeps its number is loaded
  // again in place, while a new one replaces this screen by the editor under its number.
  function goOn([ordersSn, ...others]: string[], isDraft: boolean) {
    if (!ordersSn || others.length) return goBack()
    if (isDraft && ordersSn === form.ordersSn) return renew(entry.load)
    return navigate(isDraft ? 'AddPlanOrder' : 'PlanOrderDetail', { query: { ordersSn }, replace: true })
  }

  const save = (isDraft: boolean) =>
    run({
      checks,
      attachments: form.files,
      mayOverwrite: entry.mayOverwrite,
      question: async () => disabledSkuQuestion(form.skus),
      confirmText: '确认',
      async request() {
        const numbers = await (isConversion ? saveAll(isDraft) : saveOne(isDraft))
        if (numbers.length < 2) await showDone('保存成功', 500)
        return numbers
      },
      refresh: !form.ordersSn,
      next: numbers => goOn(numbers, isDraft),
    })

  const remove = () =>
    run({
      question: '确认删除？',
      confirmText: '确认删除',
      request: () => deletePlanDraft({ query: { ordersSn: form.ordersSn ?? '' } }),
      done: '删除成功',
      duration: 300,
    })

  return { save, remove, leave }
}
