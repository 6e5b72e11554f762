/*
 * Holds the orders ticked in a list and opens the page that receives them: a single one by its
 * number in the route, several as a JSON array of numbers in the query. The first ticked order is
 * the measure that later ones must match.
 */
import { showToast } from 'vant'
import { onActivated, ref } from 'vue'
import { navigate } from '@/navigation/router'
import type { OutwardOrder } from '../outward'
import { isSameWork } from './outwardBatch'

const OTHER_WORK = '请选择相同商品/加工厂/工序的外发单！'

/** Orders that are ticked to come back together, in that order. */
export function useOutwardBatch() {
  const chosen = ref<OutwardOrder[]>([])
  onActivated(() => (chosen.value = []))

  const isChosen = ({ ordersSn }: OutwardOrder) => chosen.value.some(one => one.ordersSn === ordersSn)

  function toggle(order: OutwardOrder) {
    // With nothing ticked yet the order is compared with itself, so the first tick passes.
    const [first = order] = chosen.value
    if (isChosen(order)) chosen.value = chosen.value.filter(({ ordersSn }) => ordersSn !== order.ordersSn)
    else if (isSameWork(first, order)) chosen.value = [...chosen.value, order]
    else showToast(OTHER_WORK)
  }

  function receive() {
    const [first, ...others] = chosen.value
    if (!first) return showToast('请选择外发单!')
    const { ordersSn } = first
    if (!others.length) return navigate('outsourceReceive', { params: { ordersSn } })
    // Unticking the first order makes the next one the measure, and names are compared one way
    // only, so the rest are checked again.
    if (!others.every(one => isSameWork(first, one))) return showToast(OTHER_WORK)
    const ordersSnsStr = JSON.stringify(chosen.value.map(one => one.ordersSn))
    return navigate('batchOutsourceReceive', { query: { ordersSnsStr } })
  }

  return { chosen, isChosen, toggle, receive }
}
