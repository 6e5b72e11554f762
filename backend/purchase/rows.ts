/*
 * Turns stored purchases and purchase groups into what lists, details and prints show. It writes
 * nothing: states, quantities and names are worked out per call from store records, deliveries,
 * returns and the lists of suppliers, staff and the like. The pieces build on each other, as a
 * detail is a head plus lines and a group's detail holds the details of its purchases. A change to
 * a lower piece therefore shows in all those above it.
 */
import type {
  ProduceRelation,
  PurchaseGroup,
  PurchaseLine,
  PurchaseOrder,
} from '@/areas/purchase/purchases.api'
import { DELIVERY_STATE, PURCHASE_STATE } from '@/areas/purchase/states'
import { accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { REVOKED, SUBMITTED } from '../books/Documents'
import { counted, countsOf, numbersOf } from '../books/lines'
import { oneWayState } from '../books/progress'
import { PENDING } from '../books/StoreRecords'
import { units } from '../dictionaries'
import { accounts } from '../finance/accounts'
import { styles } from '../goods/styles'
import { materialSkus } from '../material/materials'
import { pickedSku } from '../material/rows'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { orders } from '../production/orders'
import { storehouses } from '../warehouses/storehouses'
import { pendingDeliverySn, sentOf, toSendOf } from './deliveries'
import { produceSnsOf, purchasesOf, type Group, type Purchase } from './orders'
import { returnedOf } from './returns'

const { WAITING, PART, DONE, GIVEN_UP } = PURCHASE_STATE
/**
 * Picks a state from the progress of the store records, in this order: nothing in yet, a part,
 * all.
 */
const stored = oneWayState(WAITING, PART, DONE)

/** As users see it: how far it has come since it took effect. */
export function stateOf({ ordersSn, state }: Readonly<Purchase>) {
  // A purchase that is not in effect shows its stored state; there is no progress to look at.
  if (state !== SUBMITTED) return state
  const progress = materialRecords.progress(ordersSn)
  // Given up applies only while nothing has come in. Once a part has arrived, the state follows
  // from the progress, even if the rest was given up.
  const isGivenUp = !progress.hasMoved && materialRecords.pending('in', ordersSn).state === PENDING.GIVEN_UP
  return isGivenUp ? GIVEN_UP : stored(progress)
}

/** What came without a delivery is not to be sent any more; of what was given up, there is nothing to tell. */
export function deliveryStateOf({ ordersSn, state }: Readonly<Purchase>) {
  if (state !== SUBMITTED) return undefined
  const isSent = sentOf(ordersSn).size > 0
  // Of 100 ordered with 40 sent, 60 remain to send and the state is PART; with none sent it is
  // NOTHING. When nothing remains, having been sent or having come in both count as ALL, and
  // undefined is left for a purchase where neither happened.
  if (accSum(toSendOf(ordersSn).values())) return isSent ? DELIVERY_STATE.PART : DELIVERY_STATE.NOTHING
  return isSent || materialRecords.progress(ordersSn).hasMoved ? DELIVERY_STATE.ALL : undefined
}

export const relations = (produceSns: readonly string[]): ProduceRelation[] =>
  produceSns.map(produceOrdersSn => {
    // A production order that is not found still gets its entry with the number; batch and goods
    // number are then undefined.
    const [order] = orders.where({ ordersSn: produceOrdersSn })
    return {
      produceOrdersSn,
      produceBatchSn: order?.produceBatchSn,
      goodsSn: styles.find(order?.goodsId)?.goodsSn,
    }
  })

/** What a SKU is called, and how it is bought. */
function description(skuId: number) {
  // These fields are spread over the stored line in linesOf, so a name or unit list that both have
  // is taken from the SKU as it is now.
  const sku = pickedSku(materialSkus.get(skuId))
  return {
    materialName: sku.materialName,
    materialSn: sku.materialSn,
    imgUrl: sku.imgUrl,
    materialTypeId: sku.materialTypeId,
    materialTypeName: sku.materialTypeName,
    materialComposition: sku.composition,
    fabricType: sku.fabricType,
    colorName: sku.colorName,
    supplierColor: sku.supplierColor,
    baseUnitName: sku.unitName,
    materialSkuRelationPropertyDTOList: sku.materialSkuRelationPropertyDTOList,
    materialSkuUnitConvertList: sku.materialSkuUnitConvertList,
  }
}

/** What has become of each SKU; the first line of one that stands there twice tells of both. */
function linesOf(purchase: Readonly<Purchase>): PurchaseLine[] {
  const { ordersSn, state, materialPurchaseDetailDTOList: lines } = purchase
  const { in: into, waitIn } = materialRecords.progress(ordersSn)
  const available = materialRecords.available()
  // The order of these tallies must match the names they are unpacked into below. The cast to six
  // numbers there means the compiler will not notice two that are swapped. A purchase not in
  // effect gets an empty tally for what is still to send.
  const moved = [
    numbersOf(into),
    numbersOf(waitIn),
    countsOf(into),
    countsOf(waitIn),
    sentOf(ordersSn),
    state === SUBMITTED ? toSendOf(ordersSn) : numbersOf([]),
  ] as const
  // Tallies are kept by SKU, so a repeated SKU must not tell its total twice. If one stands on two
  // lines of 30 and 20 and all 50 came in, the first line shows 50 and the second 0, and sums over
  // the lines stay right.
  const told = new Set<number>()
  return lines.map(line => {
    const { materialSkuId: skuId, purchaseNumber } = line
    const [inBase, winBase, inBought, winBought, sent, toSend] = moved.map(tally =>
      told.has(skuId) ? 0 : tally.of(skuId),
    ) as [number, number, number, number, number, number]
    // Must follow the lookup above; marked any earlier, even the first line of a SKU would show 0.
    told.add(skuId)
    // The stock at hand does not go through the tallies and is shown on every line. Before the
    // purchase takes effect, each line has its own full quantity still to be delivered.
    return {
      ...line,
      ...description(skuId),
      purchaseUnitName: units.find(line.purchaseUnitId)?.name,
      storedNumber: available(skuId),
      storeInNumber: inBase,
      storeWinNumber: winBase,
      purchaseStoreInNumber: inBought,
      purchaseStoreWinNumber: winBought,
      deliveryNumber: sent,
      noDeliveryNumber: state === SUBMITTED ? toSend : purchaseNumber,
    }
  })
}

const handled = ({ createTime, updateTime, handlerId, lastHandlerId }: Readonly<Purchase | Group>) => ({
  createTime,
  updateTime,
  handlerName: staffName(handlerId),
  lastHandlerName: staffName(lastHandlerId),
})

/** What lists show too, without the lines. */
export function purchaseHead(purchase: Readonly<Purchase>) {
  const { ordersSn, state, supplierId, storehouseId, accountId } = purchase
  // Drafts and others without effect are not looked up among the pending receipts, so their
  // winOrdersSn is undefined. Otherwise the first pending receipt of the purchase gives it.
  const hasEffect = state === SUBMITTED || state === REVOKED
  const [pending] = hasEffect
    ? materialRecords.list('in').pending.filter(({ businessSn }) => businessSn === ordersSn)
    : []
  // The stored purchase is spread first, so that the derived state overrides the stored one. Moved
  // further down, it would bring the stored state back.
  return {
    ...purchase,
    ...handled(purchase),
    ...returnedOf(ordersSn),
    state: stateOf(purchase),
    supplierName: suppliers.find(supplierId)?.supplierName,
    storehouseName: storehouses.find(storehouseId)?.name,
    accountName: accounts.find(accountId)?.name,
    winOrdersSn: pending?.ordersSn,
    purchaseStoreWinNumber: accSum(materialRecords.progress(ordersSn).waitIn.map(counted)),
    wdeliverySn: pendingDeliverySn(ordersSn),
    orderDeliveryState: deliveryStateOf(purchase),
    materialPurchaseProduceRelationDTOList: relations(produceSnsOf(purchase)),
  }
}

export const purchaseDetail = (purchase: Readonly<Purchase>): PurchaseOrder => ({
  ...purchaseHead(purchase),
  materialPurchaseDetailDTOList: linesOf(purchase),
})

/** The furthest that all of its purchases are; those taken back do not count. */
export function groupState({ ordersSn, state }: Readonly<Group>) {
  if (state !== SUBMITTED) return state
  // Uses the purchases' derived states, not the stored ones. With the revoked ones gone an empty
  // list is possible, and the group then counts as revoked itself.
  const states = purchasesOf(ordersSn)
    .map(stateOf)
    .filter(one => one !== REVOKED)
  if (!states.length) return REVOKED
  // The list is not empty here; the fallback only satisfies the type of an indexed access.
  if (states.every(one => one === states[0])) return states[0] ?? WAITING
  // Waiting and given up together still count as waiting. Any other mix is PART, such as one
  // purchase done and another waiting.
  return states.every(one => one === WAITING || one === GIVEN_UP) ? WAITING : PART
}

export function groupDetail(group: Readonly<Group>): PurchaseGroup {
  const ofGroup = purchasesOf(group.ordersSn)
  // A production order served by several purchases of the group is listed once.
  const produceOrderSnSet = [...new Set(ofGroup.flatMap(produceSnsOf))]
  // Revoked purchases have no say. If the rest agree, their state is the group's; NOTHING beside
  // ALL gives PART. With no purchases left, every() holds for the empty list and the state is
  // undefined.
  const deliveries = ofGroup.filter(({ state }) => state !== REVOKED).map(deliveryStateOf)
  const [first] = deliveries
  return {
    ...group,
    ...handled(group),
    state: groupState(group),
    orderDeliveryState: deliveries.every(one => one === first) ? first : DELIVERY_STATE.PART,
    produceOrderSnSet,
    materialPurchaseProduceRelationDTOList: relations(produceOrderSnSet),
    materialPurchaseDTOList: ofGroup.map(purchaseDetail),
  }
}

/** For the print of a purchase or a group. */
export function purchaseFigures(sn: string) {
  // Takes the number of a purchase or of a group. With more than one purchase the supplier is left
  // undefined, while storehouse and remark are those of the first.
  const ofSn = purchasesOf(sn)
  const [first] = ofSn
  const lines = ofSn.flatMap(purchase => purchase.materialPurchaseDetailDTOList)
  return {
    supplierName: ofSn.length > 1 ? undefined : suppliers.find(first?.supplierId)?.supplierName,
    storehouseName: storehouses.find(first?.storehouseId)?.name,
    remark: first?.remark,
    sumPurchaseNumber: accSum(lines.map(line => line.purchaseUnitNumber)),
  }
}
