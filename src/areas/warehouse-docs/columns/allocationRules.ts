export interface AllocationRule {
  name: string
  /** As requests call it. */
  code: number
  /** The earliest are served first. */
  sortProp?: 'produceOrderContractTime' | 'produceOrderCreateTime'
}

/** How purchased material is spread over the production orders that it was bought for. */
export const ALLOCATION_RULES = [
  { name: '采购权重分配', code: 4 },
  { name: '需求权重分配', code: 1 },
  { name: '合同时间优先', code: 2, sortProp: 'produceOrderContractTime' },
  { name: '创建时间优先', code: 3, sortProp: 'produceOrderCreateTime' },
] as const satisfies readonly AllocationRule[]
