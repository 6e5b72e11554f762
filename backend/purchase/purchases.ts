/*
 * Connects the requests for purchases and purchase groups with the functions that carry them out,
 * naming the right each change needs. Bodies to be saved or submitted first pass through pricing,
 * and details read pass through shownTo with the session. Drafts are deleted here directly, and
 * the account used last is looked up for the next purchase.
 */
import {
  deletePurchaseDraft,
  deletePurchaseGroupDraft,
  getLastAccount,
  getMaterialPurchase,
  getMaterialPurchaseGroup,
  revokePurchase as revokeOne,
  revokePurchaseGroup as revokeGroup,
  savePurchaseDraft,
  savePurchaseGroupDraft,
  storeInPurchase,
  submitPurchase as submitOne,
  submitPurchaseGroup as submitGroup,
} from '@/areas/purchase/purchases.api'
import { materialRecords } from '../books/books'
import { DRAFT } from '../books/Documents'
import { userId } from '../company'
import { accounts } from '../finance/accounts'
import { shownTo } from '../material/rows'
import { serve } from '../serve'
import {
  groups,
  purchases,
  purchasesOf,
  revokePurchase,
  revokePurchaseGroup,
  savePurchase,
  savePurchaseGroup,
  submitPurchase,
  submitPurchaseGroup,
} from './orders'
import { priced, pricedGroup } from './prices'
import { groupDetail, purchaseDetail } from './rows'

serve(getMaterialPurchase, ({ body, session }) =>
  shownTo(session, purchaseDetail(purchases.bySn(body.ordersSn))),
)
serve(getMaterialPurchaseGroup, ({ body, session }) =>
  shownTo(session, groupDetail(groups.bySn(body.ordersSn))),
)

const toDraft = { right: 'materialPurchaseOrderDraft' } as const
// Pricing has to come before saving, since a user who may not see prices sends none and the draft
// would lose those it had.
serve(savePurchaseDraft, ({ body, session }) => ({ ordersSn: savePurchase(priced(body, session)) }), toDraft)
serve(
  savePurchaseGroupDraft,
  ({ body, session }) => ({ ordersSn: savePurchaseGroup(pricedGroup(body, session)) }),
  toDraft,
)

const toSubmit = { right: 'materialPurchaseOrderSubmit' } as const
serve(submitOne, ({ body, session }) => submitPurchase(priced(body, session)), toSubmit)
serve(submitGroup, ({ body, session }) => submitPurchaseGroup(pricedGroup(body, session)), toSubmit)

const toDelete = { right: 'materialPurchaseOrderDeleteDraft' } as const
serve(deletePurchaseDraft, ({ query }) => purchases.deleteDraft(query.ordersSn), toDelete)
serve(
  deletePurchaseGroupDraft,
  ({ query }) => {
    // The state is checked before any member is deleted, so a group that has been submitted stays
    // whole. The group itself goes last, because purchasesOf recognises its number only while the
    // group exists.
    const { id } = groups.mustBe(query.ordersSn, DRAFT)
    for (const purchase of purchasesOf(query.ordersSn)) purchases.delete(purchase.id)
    groups.delete(id)
  },
  toDelete,
)

const toRevoke = { right: 'materialPurchaseOrderDestroy' } as const
serve(revokeOne, ({ query }) => revokePurchase(query.ordersSn), toRevoke)
serve(revokeGroup, ({ query }) => revokePurchaseGroup(query.ordersSn), toRevoke)
// Posts what was entered for this purchase when it took effect, without naming lines. The
// resulting record is not part of the answer.
serve(storeInPurchase, ({ query }) => void materialRecords.post('in', query.ordersSn), {
  right: 'materialStoreInOrderSubmit',
})

serve(getLastAccount, () => {
  // The latest purchase of the user himself comes first, and that of anybody only if he has none.
  // Just this one purchase is consulted: if its account is gone or its status is not set, the
  // answer is null and no earlier purchase is tried.
  const last = purchases.where({ handlerId: userId() }).at(-1) ?? purchases.all().at(-1)
  const account = accounts.find(last?.accountId)
  return account?.status ? { id: account.id, name: account.name } : null
})
