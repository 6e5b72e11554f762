/*
 * Turns what is entered of one purchase, or of a group, into requests that keep, submit or delete
 * it, and decides what to ask before the page is left. Drafts and submissions both pass through
 * save, which hands checks, question and send to the document editor. Checks and requests are
 * built from the shown purchases, while the comparison on leaving covers all of them. That
 * comparison needs open to have filled the entry and the steps before keep records them.
 */
import { h } from 'vue'
import { useDocumentEditor, type Check } from '@/kit/document/useDocumentEditor'
import { navigate, whileHere } from '@/navigation/router'
import { purchaseBody } from '../order/purchase'
import type { PurchaseRow } from '../order/purchaseRow'
import {
  deletePurchaseDraft,
  deletePurchaseGroupDraft,
  savePurchaseDraft,
  savePurchaseGroupDraft,
  submitPurchase,
  submitPurchaseGroup,
  type PurchaseGroupSave,
  type PurchaseSave,
} from '../purchases.api'
import { PURCHASE_STATE } from '../states'
import type { PurchaseEntry } from './usePurchaseEntry'
import type { usePurchaseSteps } from './usePurchaseSteps'

const NOTHING_BOUGHT = '物料采购数全为0,不可提交！'

/** Keeps the purchases as a draft, or submits them. */
export function usePurchaseSaving(entry: PurchaseEntry, steps: ReturnType<typeof usePurchaseSteps>) {
  const { isGroup, purchases, links, ordersSn, shown, countRule } = entry

  // Covers the rows of every purchase, shown or not. purchaseBody drops rows without a
  // purchaseNumber, so a change in such a row alone does not count as unsaved.
  const written = () =>
    JSON.stringify([countRule.value, steps.taken.value, links.value, purchases.value.map(fieldsOf)])
  /** What is sent has the time of day at which it is sent. */
  const fieldsOf = (purchase: (typeof purchases.value)[number]) => ({
    ...purchaseBody(purchase, purchase.rows),
    businessTime: purchase.businessTime,
  })
  let saved = ''
  const keep = () => void (saved = written())

  const editor = useDocumentEditor({
    list: 'purchase',
    leaveText: '继续退出',
    // A group without linked production orders is left without a question. Anything else that has
    // no number yet asks even if nothing was typed; a draft asks only if it differs from what was
    // kept.
    leaveQuestion() {
      if (isGroup && !links.value.length) return undefined
      if (!ordersSn.value) return '是否退出新增物料采购？'
      return saved === written() ? undefined : '草稿单未保存，确认要退出?'
    },
  })

  /** Purchases with what is bought of each, and their places; those without anything are not made. */
  const placed = () =>
    shown.value
      .map(({ purchase, rows }, place) => ({ place, body: purchaseBody(purchase, rows) }))
      .filter(({ body }) => !isGroup || body.materialPurchaseDetailDTOList.length)
  const bought = () => placed().map(({ body }) => body)
  const rows = () => shown.value.flatMap(purchase => purchase.rows)
  const isBought = ({ purchaseNumber }: PurchaseRow) => Boolean(purchaseNumber)

  function checks(): Check[] {
    const something: Check = [rows().some(isBought), NOTHING_BOUGHT]
    // The place is counted before empty purchases of a group are dropped, so messages match the
    // screen: if the second of three buys nothing, they name 1 and 3. An unchosen supplier,
    // storehouse or account arrives as 0 and fails.
    const complete = placed().flatMap(({ place, body }): Check[] => {
      const where = isGroup ? `采购单${place + 1}：` : ''
      return [
        [body.supplierId, `${where}供应商不能为空`],
        [body.storehouseId, `${where}仓库不能为空`],
        [body.accountId, `${where}结算账户不能为空`],
      ]
    })
    // Stands in for all other checks, as quantities mean little while the stock is not loaded.
    if (entry.isUnfilled.value) return [[false, '库存未加载，请重试']]
    return isGroup
      ? [something, [links.value.length, '组合单需要关联生产单'], ...complete]
      : [...complete, something]
  }

  const CLEARED = ', 继续采购将自动清除对应物料'
  const zeros = () => ['部分物料采购数为', h('span', { class: 'text-danger' }, '0'), CLEARED]
  /** Asked before lines are lost: also those of other types, which nobody sees, if they were entered or saved. */
  async function question() {
    // Compares by identity, so shown must hand out the very row objects that purchases holds;
    // copies would all count as hidden.
    const seen = new Set(rows())
    const isLost = (row: PurchaseRow) =>
      isBought(row) && !seen.has(row) && (ordersSn.value || entry.isEntered(row))
    if (purchases.value.some(purchase => purchase.rows.some(isLost))) return `部分物料未显示${CLEARED}`
    // Rows without a quantity are dropped by purchaseBody, hence the question. The vnodes are made
    // inside the function, as Vue wants new ones for each rendering.
    return rows().every(isBought) ? undefined : () => h('div', zeros())
  }

  /** The number of what was saved. */
  async function send(state: number) {
    const common = {
      ...steps.taken.value,
      ...(ordersSn.value && { ordersSn: ordersSn.value }),
      countRule: countRule.value,
      state,
    }
    const isDraft = state === PURCHASE_STATE.DRAFT
    const [only] = bought()
    // For a single purchase, placed keeps a body even without lines, so the group request is
    // reached here only if no purchase is shown.
    if (isGroup || !only) {
      const body: PurchaseGroupSave = { ...common, materialPurchaseDTOList: bought() }
      return isDraft
        ? (await savePurchaseGroupDraft({ body })).data.ordersSn
        : (await submitPurchaseGroup({ body })).data
    }
    // The common fields come last, so their number and state win over those of the body.
    const body: PurchaseSave = { ...only, ...common }
    // A kept draft answers with an object that holds the number, a submitted purchase with the
    // number itself.
    return isDraft ? (await savePurchaseDraft({ body })).data.ordersSn : (await submitPurchase({ body })).data
  }

  function save(state: number, next: (sn: string) => unknown, done: string) {
    // Runs before the editor does, so the choice of steps is remembered even if a check then stops
    // the saving.
    steps.remember()
    return editor.run({
      checks,
      attachments: shown.value.flatMap(({ purchase }) => purchase.files),
      mayOverwrite: entry.mayOverwrite,
      question,
      confirmText: '继续采购',
      request: () => send(state),
      viewRight: 'materialPurchaseOrderGet',
      refresh: !ordersSn.value,
      done,
      duration: 500,
      next,
    })
  }

  const show = (sn: string) =>
    navigate(isGroup ? 'PurchaseOrderDetail' : 'SubPurchaseOrderDetail', {
      query: { ordersSn: sn, mode: isGroup ? 0 : 1 },
      replace: true,
    })

  const isHere = whileHere()
  async function open(sn: string, isCopy?: boolean) {
    // A copy opens whatever the state of its source; only an original has to be a draft still.
    const order = await entry.open(sn, isCopy)
    // It was submitted meanwhile: what is entered here could not be saved.
    if (!isCopy && order.state !== PURCHASE_STATE.DRAFT) return isHere() && show(sn)
    // Must come before keep: the recorded text includes the steps, and an untouched draft would
    // otherwise seem changed.
    steps.take(order)
    return keep()
  }

  const noun = isGroup ? '组合单' : '子单'
  const remove = () =>
    editor.run({
      question: '确认删除该采购单？',
      confirmText: '确认删除',
      request: () =>
        (isGroup ? deletePurchaseGroupDraft : deletePurchaseDraft)({ query: { ordersSn: ordersSn.value } }),
      refresh: true,
      done: '删除物料采购草稿单成功',
    })

  return {
    open,
    remove,
    leave: editor.leave,
    /** `reload` shows the draft as it is kept. */
    saveDraft: (reload: () => unknown) =>
      save(
        PURCHASE_STATE.DRAFT,
        sn =>
          ordersSn.value
            ? reload()
            : navigate('AddPurchaseOrder', {
                query: { mode: isGroup ? 0 : 1, state: PURCHASE_STATE.DRAFT, ordersSnList: sn },
                replace: true,
              }),
        '保存成功',
      ),
    submit: () => save(PURCHASE_STATE.WAITING, show, `新增物料采购${noun}成功`),
  }
}
