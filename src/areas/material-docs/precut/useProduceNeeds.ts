import { ref, shallowRef } from 'vue'
import { getMaterialPerPiece, getProduceOrder, type ProduceOrderRecord } from '@/areas/production'
import { materialUses, type MaterialUses } from './preCut'

/** Only a cutting node that counts colours and sizes says how much material was needed for what was cut. */
const hasCutting = ({ workProcessList = [] }: Partial<ProduceOrderRecord>) =>
  workProcessList.some(({ core, reportType }) => core === 2 && reportType === 2)

/** What a production order needs, and which pieces take it. */
export function useProduceNeeds() {
  const canFillByCut = ref(false)
  const uses = shallowRef<MaterialUses>(new Map())

  async function load(ordersSn: string) {
    const [order, used] = await Promise.all([
      getProduceOrder({ query: { ordersSn } }),
      // Nobody has to know how many pieces it is enough for to take material.
      getMaterialPerPiece({ query: { orderSn: ordersSn } })
        .then(({ data }) => materialUses(data))
        .catch((): MaterialUses => new Map()),
    ])
    canFillByCut.value = hasCutting(order.data)
    uses.value = used
    // An order without materials may come without their list.
    const { materialList = [] }: Partial<ProduceOrderRecord> = order.data
    return { materialList }
  }
  return { canFillByCut, uses, load }
}
