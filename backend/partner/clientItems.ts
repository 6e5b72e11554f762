/*
 * Keeps the client categories and serves their list and edits; the edits name the right
 * `clientItemEdit`.
 */
import {
  deleteClientItem,
  queryClientItemList,
  saveClientItem,
  updateClientItem,
  type ClientItem,
} from '@/areas/partner/clients/clientItems.api'
import { Dictionary } from '../dictionaries/Dictionary'
import { serve } from '../serve'
import { clients } from './clients'

/**
 * The position decides the id, 1 to 3, and the client seed refers to these numbers, so a new order
 * here would regroup the seeded clients.
 */
const seed = { 品牌客户: '按季下单，贴客户吊牌', 批发客户: '现货与散单', 团体定制: '班服、工服' }

export const clientItems = new Dictionary<ClientItem>(
  '客户分类',
  Object.entries(seed).map(([name, remark], index) => ({ id: index + 1, name, remark, showOrder: 100 })),
)
clientItems.usedBy('客户', ({ id: clientItem }) => clients.where({ clientItem }).length > 0)

const right = 'clientItemEdit'
const ALL = { page: 1, limit: Infinity }
// Without a page in the query, the whole list comes as one page.
serve(queryClientItemList, ({ body, query }) => clientItems.list(body?.name, query?.page ? query : ALL))
serve(saveClientItem, ({ body }) => clientItems.insert(body).id, { right })
serve(updateClientItem, ({ body }) => clientItems.update(body.id, body).id, { right })
serve(deleteClientItem, ({ query }) => clientItems.delete(Number(query.id)), { right })
