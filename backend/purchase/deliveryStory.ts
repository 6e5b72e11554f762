import { accDiv, accMul } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { now } from '../company'
import { scene } from '../story'
import { pendingDeliverySn, send, take } from './deliveries'
import { purchases } from './orders'
import { saveReturnDraft, submitReturn } from './returns'

const BUYER = 'liujianguo'
const STOREKEEPER = 'storekeeper'

/** So much of every SKU of a purchase, in base units. */
function returned(purchaseOrdersSn: string, refundNumber: number, remark: string) {
  const purchase = purchases.bySn(purchaseOrdersSn)
  const { supplierId, storehouseId, accountId } = purchase
  const businessTime = new Date(now())
  const order = { supplierId, storehouseId, accountId, refundPrice: '', remark, businessTime } as const
  return {
    order: { ...order, purchaseOrdersSn },
    orderMaterialList: purchase.materialPurchaseDetailDTOList.map(line => {
      const { materialId, materialSkuId, convertRate, baseUnitId, originalPrice: currentPrice = 0 } = line
      return {
        materialId,
        materialSkuId,
        refundNumber,
        currentPrice,
        baseUnitId,
        convertRate,
        purchaseRefundNumber: accDiv(refundNumber, convertRate, 4),
        purchaseRefundUnitId: line.purchaseUnitId,
        purchaseRefundPrice: line.purchasePrice,
        purchaseRefundAmount: accMul(refundNumber, currentPrice, 2),
      }
    }),
    attachmentMaterialList: [],
  }
}

// Its worth counts in the story of that order.
scene(
  -74,
  STOREKEEPER,
  () => materialRecords.post('out', submitReturn(returned('WLCG260303', 10, '布面有抽丝，退回供应商'))),
  'WLCGTH260301',
)
