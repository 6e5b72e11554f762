import { showFailToast } from 'vant'
import { RequestError } from '@/api/client'
import { disabledSkuQuestion } from '@/areas/production'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { showDone } from '@/kit/overlay/showDone'
import { goBack, navigate } from '@/navigation/router'
import { deletePlanDraft, savePlanDraft, savePlanDrafts, submitPlan, submitPlans } from './planOrders.api'
import type { PlanEntry } from './usePlanEntry'

/** Saves a plan as a draft or for good; of requests, one for each style and request. */
export function usePlanSaving(entry: PlanEntry) {
  const { form, isConversion, hasSeveralStyles, saved } = entry
  const { run, leave } = useDocumentEditor({
    leaveQuestion: () => '是否退出计划单编辑',
    leaveText: '确定',
  })

  function checks(): Check[] {
    const empty = entry.emptyStyle()
    return [
      [hasSeveralStyles.value || form.goods, '请选择商品'],
      [form.storehouse, '请选择仓库'],
      [form.businessTime, '请选择业务日期'],
      [form.skus.length && empty === undefined, `${empty ?? ''}计划数量不能全部为空`],
    ]
  }

  async function saveOne(isDraft: boolean) {
    const { order } = (await (isDraft ? savePlanDraft : submitPlan)({ body: entry.body() })).data
    return [order.ordersSn]
  }
  /** Of several plans some may fail: the next try leaves out those that are saved. */
  async function saveAll(isDraft: boolean) {
    const plans = entry.bodies()
    const { data } = await (isDraft ? savePlanDrafts : submitPlans)({
      body: { context: { businessSource: 17 }, producePlanOrderSaveList: plans.map(({ body }) => body) },
    })
    const messages = data.messages ?? []
    for (const [index, { key }] of plans.entries()) {
      const { state, ordersSn = '' } = messages[index] ?? {}
      if (state === 1) saved.set(key, ordersSn)
    }
    const numbers = [...saved.values()]
    const failed = messages.find(({ state }) => state !== 1)
    if (failed) {
      const message = `${failed.message || '保存失败！'}${numbers.length ? `（已保存：${numbers.join('、')}）` : ''}`
      showFailToast({ message, duration: 4000 })
      throw new RequestError(message)
    }
    if (numbers.length > 1) await showDone(`保存成功！生成计划单单号为${numbers.join('、')}`, 3000)
    return numbers
  }

  function goOn([ordersSn, ...others]: string[], isDraft: boolean) {
    if (!ordersSn || others.length) return goBack()
    if (isDraft && ordersSn === form.ordersSn) return undefined
    return navigate(isDraft ? 'AddPlanOrder' : 'PlanOrderDetail', { query: { ordersSn }, replace: true })
  }

  const save = (isDraft: boolean) =>
    run({
      checks,
      attachments: form.files,
      question: async () => disabledSkuQuestion(form.skus),
      confirmText: '确认',
      async request() {
        const numbers = await (isConversion ? saveAll(isDraft) : saveOne(isDraft))
        if (numbers.length === 1) await showDone('保存成功', 500)
        return numbers
      },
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
