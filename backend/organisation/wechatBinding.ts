/*
 * Binds WeChat followers to staff and suppliers, lists those of suppliers and removes them. Asking
 * for a QR code changes nothing yet: followCode gets a callback, and the binding is written when
 * that runs. A staff member carries one follower in his own record, so a new one takes the place
 * of the last, while a supplier may have several, each a row in supplierFollowers.
 */
import { randomUUID } from 'node:crypto'
import { getSupplierQrCodeTicket } from '@/areas/account/invitation/bindWX.api'
import { cancelUserAssistant, getWxUserQrCodeTicket } from '@/areas/account/organisation.api'
import { cancelSupplierAssistant, querySupplierAssistantList } from '@/areas/partner/suppliers/suppliers.api'
import { Collection } from '../collection'
import { refuse, serve } from '../serve'
import type { Session } from '../session'
import { followCode } from '../server/wechat'
import { staff } from './staff'

/**
 * A function and not a constant, so that each binding gets a random id of its own.
 */
const newFollower = () => ({ assistantId: randomUUID(), assistantNickname: '微信用户' })

/** Everybody binds himself; others need the right. */
function bindable(id: number, { userId, permissions }: Session) {
  if (id !== userId && !permissions.includes('userEdit')) refuse('您没有该操作的权限')
  return staff.get(id)
}

serve(getWxUserQrCodeTicket, ({ query, headers, session }) => {
  // bindable compares ids strictly, so a businessId that arrives as text must become a number, or
  // a person's own id would look like somebody else's.
  const { businessId } = JSON.parse(query.scenesParamStr) as { businessId: number }
  const { id } = bindable(Number(businessId), session)
  return {
    qrCodeUrl: followCode(headers.host, () => `已绑定员工「${staff.update(id, newFollower()).name}」`),
  }
})

serve(cancelUserAssistant, ({ query, session }) => {
  const { id } = bindable(query.userId, session)
  staff.update(id, { assistantId: undefined, assistantNickname: undefined })
  return null
})

interface SupplierFollower {
  id: number
  supplierId: number
  /** The order whose notices the follower gets. */
  ordersSn?: string
  assistantId: string
  assistantNickname: string
}

export const supplierFollowers = new Collection<SupplierFollower>('供应商微信')

serve(getSupplierQrCodeTicket, ({ query, headers }) => {
  const scene = JSON.parse(query.scenesParamStr) as { supplierId: number; ordersSn?: string }
  if (!scene.supplierId) refuse('请先选择供应商')
  const { supplierId, ordersSn } = scene
  // Keeps the supplier and order of this request until it runs; without an ordersSn the row
  // belongs to the supplier alone.
  const onFollow = () => {
    supplierFollowers.insert({ supplierId, ordersSn, ...newFollower() })
    return '已绑定供应商'
  }
  return { qrCodeUrl: followCode(headers.host, onFollow) }
})

// The body itself is the list of supplier ids, and an empty one gives an empty answer.
serve(querySupplierAssistantList, ({ body }) =>
  supplierFollowers
    .all()
    .filter(({ supplierId }) => body.includes(supplierId))
    .map(({ id, supplierId, assistantNickname: nickname }) => ({ id, supplierId, nickname })),
)
// The assistantId of this request is the row's id, as the list above gives it, and not the
// assistantId stored in the row.
serve(cancelSupplierAssistant, ({ query }) => supplierFollowers.delete(Number(query.assistantId)), {
  right: 'supplierEdit',
})
