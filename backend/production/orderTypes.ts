/*
 * Keeps the types an order may have in a dictionary seeded with three entries, and answers the
 * requests that list and edit them. Both list requests share one handler, which narrows by
 * category, then by name, then sorts and pages. At the end the dictionary is given a test that
 * looks for orders of a type.
 */
import {
  deleteProduceOrderType,
  getProduceOrderTypeList,
  getProduceOrderTypeListAuth,
  insertProduceOrderType,
  updateProduceOrderType,
  type ProduceOrderType,
} from '@/areas/production/types/orderTypes.api'
import { inShownOrder, page, search } from '../collection'
import { Dictionary } from '../dictionaries/Dictionary'
import { serve } from '../serve'
import { orders } from './orders'

export const orderTypes = new Dictionary<ProduceOrderType>('订单类型', [
  { id: 1, name: '大货', remark: '', showOrder: 10, category: 1, state: 1 },
  { id: 2, name: '加急', remark: '优先排产', showOrder: 20, category: 1, state: 1 },
  { id: 3, name: '产前样', remark: '', showOrder: 30, category: 0, state: 1 },
])

for (const list of [getProduceOrderTypeList, getProduceOrderTypeListAuth])
  serve(list, ({ body: { searchKey, category }, query }) => {
    // Category 0 is a real value, held by the third seed entry, so the check is for undefined and
    // not for falsiness.
    const offered = category === undefined ? orderTypes.all() : orderTypes.where({ category })
    return page(inShownOrder(search(offered, searchKey, 'name')), query)
  })

const right = { right: 'orderTypeEdit' } as const
serve(insertProduceOrderType, ({ body }) => orderTypes.insert(body).id, right)
// void drops what update returns, so this request answers with no data.
serve(updateProduceOrderType, ({ body }) => void orderTypes.update(body.id, body), right)
serve(deleteProduceOrderType, ({ body }) => orderTypes.delete(body.id), right)

orderTypes.usedBy('生产单', ({ id }) => orders.where({ orderType: id }).length > 0)
