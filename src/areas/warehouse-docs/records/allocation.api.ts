import { listEndpoint } from '@/api/endpoint'
import type { ProduceShare } from './storeIn.api'

/** A line with what is stored in of it now, in base units and, where asked for, in purchase units. */
export interface AllocatedLine {
  materialId: number
  materialSkuId: number
  storeInNumber: number
  purchaseInNumber?: number
}

export interface MaterialAllocation {
  materialId: number
  materialSkuId?: number
  /** Missing of what was bought for stock. */
  produceMaterialStoreInDtList?: ProduceShare[]
}

export interface AllocationQuery {
  ordersSn: string
  allocationRule: number
  priorityProduceOrdersSn: string
}

/** How the base quantities of a store-in are spread over the production orders that wait for them. */
export const getMaterialAllocation = listEndpoint<MaterialAllocation, AllocatedLine[], AllocationQuery>(
  'material/storeIn/getMaterialAllocationByRule',
)

/** The same for several pending records at once. */
export const getMaterialAllocations = listEndpoint<
  { winOrdersSn: string; materialList: MaterialAllocation[] },
  { ordersSn: string; materialList: AllocatedLine[]; allocationRule: number }[]
>('material/storeIn/batchGetMaterialAllocationByRule')
