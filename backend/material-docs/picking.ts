/*
 * Connects the requests about pickings and returns with the functions that do the work. Reading
 * handlers pass their result through shownTo together with the session. Drafting, submitting,
 * deleting and revoking first check a right that depends on the direction of the document.
 */
import {
  deleteDraftPickOrder,
  getPickOrder,
  queryPickOrderMaterial,
  queryProduceOrderMaterial,
  revokePickOrder,
  saveDraftPickOrder,
  storeInPickOrder,
  storeOutPickOrder,
  submitPickOrder,
} from '@/areas/material-docs'
import { SOURCE } from '@/areas/warehouse-docs'
import { materialRecords } from '../books/books'
import { shownTo } from '../material/rows'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { describeSource } from '../warehouse-docs/sources'
import { neededMaterials, pickingDetail, takenMaterials } from './pickingRows'
import { pickings, pickingSide, produceSnOf, revoke, saveDraft, submit } from './pickings'

/** Pickings and returns have rights of their own. */
function mayChange(
  { permissions }: Session,
  act: 'Draft' | 'Submit' | 'DeleteDraft' | 'Destroy',
  order: { orderType: number },
) {
  // The name of the right is put together here: submitting a picking needs
  // materialPickOrderSubmit, revoking a return materialRefundOrderDestroy. Renaming an act or a
  // kind therefore changes which right is asked for.
  const kind = pickingSide(order) === 'out' ? 'Pick' : 'Refund'
  if (!permissions.includes(`material${kind}Order${act}`)) refuse('您没有该操作的权限')
}

serve(queryProduceOrderMaterial, ({ query, session }) =>
  shownTo(session, neededMaterials(query.produceOrdersSn)),
)
serve(queryPickOrderMaterial, ({ query, session }) => shownTo(session, takenMaterials(query.ordersSn)))
serve(getPickOrder, ({ query, session }) => shownTo(session, pickingDetail(pickings.bySn(query.ordersSn))))

serve(saveDraftPickOrder, ({ body, session }) => {
  // A new document is not stored yet, so its type has to come from the body.
  mayChange(session, 'Draft', body.pickOrder)
  return { businessSn: saveDraft(body) }
})
serve(submitPickOrder, ({ body, session }) => {
  mayChange(session, 'Submit', body.pickOrder)
  return { businessSn: submit(body) }
})
serve(deleteDraftPickOrder, ({ query, session }) => {
  // Here the request carries only a number, so the type is read from the stored document.
  mayChange(session, 'DeleteDraft', pickings.bySn(query.ordersSn))
  pickings.deleteDraft(query.ordersSn)
})
serve(revokePickOrder, ({ query, session }) => {
  mayChange(session, 'Destroy', pickings.bySn(query.ordersSn))
  revoke(query.ordersSn)
})
// The void drops the record that post returns, and the answer stays empty.
serve(storeOutPickOrder, ({ query }) => void materialRecords.post('out', query.ordersSn))
serve(storeInPickOrder, ({ query }) => void materialRecords.post('in', query.ordersSn))

// For a return this leads through its picking to the production order.
describeSource(SOURCE.PICKING, sn => ({ produceSn: produceSnOf(pickings.bySn(sn)) }))
