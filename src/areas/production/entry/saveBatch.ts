import { showFailToast } from 'vant'
import { RequestError } from '@/api/client'
import { showDone } from '@/kit/overlay/showDone'
import { getProduceOrdersSn } from '@/store/produceOrderSn'
import type { BatchSaveMessage } from '../record/produceOrderSave'

/** A new order of a batch; its key tells it from the others. */
export interface NewOrder<Body> {
  key: string
  body: Body
}

/** The new orders that are there already, by key. */
export type SavedOrders = Map<string, { ordersSn: string; name: string; isDraft?: boolean }>

/** Beside orders that are placed, a draft is called one: it still has to be submitted. */
function namesOf(saved: SavedOrders, isDraft: boolean) {
  const all = [...saved.values()]
  const marksDrafts = !isDraft || all.some(order => !order.isDraft)
  return all.map(order => (order.isDraft && marksDrafts ? `${order.name}(草稿)` : order.name)).join('、')
}

/** Of several orders some may fail: the next try leaves out those that are saved. */
export async function saveBatch<Body>(
  { title, isDraft }: { title: string; isDraft: boolean },
  orders: readonly NewOrder<Body>[],
  saved: SavedOrders,
  save: (bodies: Body[]) => Promise<{ data: { messages?: BatchSaveMessage[] } }>,
) {
  const { data } = await save(orders.map(({ body }) => body))
  const messages = data.messages ?? []
  for (const [index, { key }] of orders.entries()) {
    const message = messages[index]
    if (message?.state !== 1) continue
    const name = getProduceOrdersSn(message, { batchField: 'ordersBatchSn' })
    saved.set(key, { ordersSn: message.ordersSn ?? '', name, isDraft })
  }
  const names = namesOf(saved, isDraft)
  const failed = messages.find(({ state }) => state !== 1)
  if (failed) {
    const message = `${failed.message || '保存失败！'}${names && `（已保存：${names}）`}`
    showFailToast({ message, duration: 4000 })
    throw new RequestError(message)
  }
  if (saved.size > 1) await showDone(`保存成功！生成${title}单号为${names}`, 3000)
  return Array.from(saved.values(), ({ ordersSn }) => ordersSn)
}
