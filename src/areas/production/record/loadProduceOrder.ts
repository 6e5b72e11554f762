/*
 * Fetches an order by its number and fills in an empty array for each list the reply lacks, so
 * that callers can loop without checking.
 */
import { getWholeProduceOrder } from './orders.api'
import type { ProduceOrderRecord } from './produceOrderRecord'

/**
 * A list that is not named here stays undefined when the server leaves it out.
 */
const LISTS = [
  ...(['orderGoodsList', 'goodsColorImgList', 'attachmentList', 'produceOrderFactories'] as const),
  ...(['materialList', 'produceOrderGoodsMaterialList', 'processList'] as const),
  ...(['workProcessList', 'workProcessAttachmentList', 'outWardOrderList'] as const),
  ...(['goodsParts', 'goodsTechniques'] as const),
] satisfies (keyof ProduceOrderRecord)[]

/** The whole order; the server may leave out what is empty. */
export async function loadProduceOrder(ordersSn: string): Promise<ProduceOrderRecord> {
  const { data } = await getWholeProduceOrder({ query: { ordersSn } })
  // Spread last, so the filled lists replace null as well.
  return { ...data, ...Object.fromEntries(LISTS.map(name => [name, data[name] ?? []])) }
}
