/*
 * Plays out example returns and deliveries for purchases that must already exist, using the same
 * functions that real requests use. Later scenes build on earlier ones through fixed document
 * numbers: a return is submitted before its goods are posted, and a delivery is sent before it is
 * taken. The helpers fill in the bodies from the purchase itself, so quantities, units and prices
 * agree with what was ordered.
 */
import { accDiv, accMul } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { now } from '../company'
import { scene } from '../story'
import { deliveries, pendingDeliverySn, send, take } from './deliveries'
import { purchases, type Purchase } from './orders'
import { saveReturnDraft, submitReturn } from './returns'

const BUYER = 'liujianguo'
const STOREKEEPER = 'storekeeper'

/**
 * Leaving out the material gives all lines of the purchase.
 */
const linesOf = ({ materialPurchaseDetailDTOList: lines }: Purchase, ofMaterial?: number) =>
  lines.filter(({ materialId }) => !ofMaterial || materialId === ofMaterial)

/** So much of every SKU of a purchase, or of one of its materials, in base units. */
function returned(purchaseOrdersSn: string, refundNumber: number, remark: string, ofMaterial?: number) {
  // The number goes to every matching SKU and is not shared out among them: 10 for a purchase with
  // three SKUs sends back 30 altogether.
  const purchase = purchases.bySn(purchaseOrdersSn)
  const { supplierId, storehouseId, accountId } = purchase
  const businessTime = new Date(now())
  const order = { supplierId, storehouseId, accountId, refundPrice: '', remark, businessTime } as const
  return {
    order: { ...order, purchaseOrdersSn },
    orderMaterialList: linesOf(purchase, ofMaterial).map(line => {
      // originalPrice is the price of one base unit, so it is multiplied by the base number below.
      // With 300 at 1.25 the amount is 375, and at a convertRate of 7 the purchase number becomes
      // 42.8571, kept to four places.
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

// Submitted without being posted, so the next scene still finds it open.
scene(-5, STOREKEEPER, () => submitReturn(returned('WLCG260305', 300, '洗水唛成分印错', 39)), 'WLCGTH260331')
// Posts 180 for a single SKU, less than the 300 the return asks of each, so the return is not out
// in full.
scene(-4, STOREKEEPER, () => {
  const [line] = purchases.bySn('WLCG260305').materialPurchaseDetailDTOList
  materialRecords.post('out', 'WLCGTH260331', {}, [{ skuId: line?.materialSkuId ?? 0, number: 180 }])
})
// Stays a draft, and nothing is posted for it.
scene(-1, BUYER, () => saveReturnDraft(returned('WLCG260305', 50, '待供应商确认', 39)), 'WLCGTH260332')

/** The supplier sends all that was ordered of one material. */
function sent(businessSn: string, materialId: number, fetchCode: string, sendRemark: string) {
  // purchaseNumber is in base units, as sendNumber has to be, and the waiting delivery is looked
  // up by the purchase so that this sending answers it.
  const lines = linesOf(purchases.bySn(businessSn), materialId)
  return send({
    order: {
      wdeliverySn: pendingDeliverySn(businessSn) ?? '',
      fetchCode,
      sendRemark,
      businessTime: new Date(now()),
    },
    orderMaterialList: lines.map(line => ({
      materialId,
      materialSkuId: line.materialSkuId,
      sendNumber: line.purchaseNumber,
      sendRemark: '',
    })),
    orderDeliveryInfo: {
      deliveryType: 5,
      completeInfo: '送车,陈师傅,13825701166,粤S8K217,东莞厚街',
      driverName: '陈师傅',
      driverPhone: '13825701166',
      carNumber: '粤S8K217',
      beginPoint: '东莞厚街',
    },
    attachmentList: [],
  })
}
scene(-3, BUYER, () => sent('WLCG260335', 38, '', '主唛先到，洗水唛后补'), 'FH260331')
scene(
  -2,
  STOREKEEPER,
  () => {
    // Read inside the scene, since the delivery exists only after the sending above has been
    // played. Each takeNumber equals its sendNumber, so nothing is short.
    const { ordersSn, lines } = deliveries.bySn('FH260331')
    const taken = lines.map(line => ({ ...line, takeNumber: line.sendNumber, takeRemark: '' }))
    take({ order: { ordersSn, takeRemark: '数量无误' }, orderMaterialList: taken, attachmentList: [] })
  },
  'WLRK260335',
)
// No scene here takes this one, so it remains sent, with a fetch code to be found by.
scene(-1, BUYER, () => sent('WLCG260307', 43, '6612', '胶袋 24 箱'), 'FH260332')
