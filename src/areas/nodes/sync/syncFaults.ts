import type { FailedOrder, SyncFaults } from './sync.api'

const REASONS: Record<keyof SyncFaults, string> = {
  noCorrespondOrders: '无对应工序节点',
  reportTypeDiffOrders: '工序汇报方式不同',
  workProcessNameDuplicateOrders: '工序名称重复',
}

/** Of the chosen orders, those that cannot take the nodes over, each with all its reasons. */
export function faultyOrders(faults: Partial<SyncFaults>, chosen: readonly string[]): FailedOrder[] {
  return chosen.flatMap(ordersSn => {
    const found = Object.entries(REASONS).flatMap(([list, reason]) => {
      const order = faults[list as keyof SyncFaults]?.find(
        ({ produceOrdersSn }) => produceOrdersSn === ordersSn,
      )
      return order ? { order, reason } : []
    })
    const [first] = found
    return first ? { ...first.order, errMessage: found.map(({ reason }) => reason).join('、') } : []
  })
}
