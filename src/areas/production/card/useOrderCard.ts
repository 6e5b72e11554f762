/*
 * Derives an order card's nodes, buttons and figures, and the way to a node's page. The order
 * comes as a getter, so computed values follow its changes and a click reads the order as it then
 * is.
 */
import { computed } from 'vue'
import { ORDER_STATUS } from '@/common/states/productionStates'
import type { DocumentAction } from '@/kit/document/documentAction'
import { navigate } from '@/navigation/router'
import type { NodeProgress, ProduceOrderRow } from '../record/produceOrder'
import { done, hasProgress } from './orderFacts'
import { shareOrder } from './shareOrder'

/** What the cards of an order have in common; `leave` is called before they open something. */
export function useOrderCard(order: () => ProduceOrderRow, leave: () => void) {
  // One condition rules both the nodes and the report button, so they appear together.
  const withNodes = computed(() => hasProgress(order()))

  // Sharing does not navigate, so it does not call leave.
  const share: DocumentAction = { text: '分享', act: () => shareOrder(order()) }
  const report: DocumentAction = {
    text: '汇报进度',
    rights: ['workProcessReportGet'],
    act() {
      leave()
      return navigate('reportProgress', { params: { ordersSn: order().ordersSn } })
    },
  }

  return {
    nodes: computed(() => (withNodes.value ? order().workProcessList : undefined)),
    actions: computed(() => [
      ...(order().state === ORDER_STATUS.DRAFT ? [] : [share]),
      ...(withNodes.value ? [report] : []),
    ]),
    figures: computed(() => {
      // A draft shows its ordered number, but '-' for cut and stored.
      const { sumNumber = 0, sumCutBedNumber, sumStoreInNumber } = order()
      return {
        下单数: sumNumber,
        裁床数: done(order(), sumCutBedNumber),
        入库数: done(order(), sumStoreInNumber),
      }
    }),
    openNode({ id: workProcessId }: NodeProgress) {
      // Must run before navigate, as callers are promised.
      leave()
      void navigate('nodeDetail', { params: { ordersSn: order().ordersSn, workProcessId } })
    },
  }
}
