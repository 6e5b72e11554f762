/*
 * Keeps the purchases and purchase groups and moves them through their states. Saving checks and
 * stores; submitting either starts an approval or lets the purchase take effect at once, and an
 * approval that succeeds later leads to the same step. Taking effect enters the goods in the
 * material books, awaits a delivery and handles the advance payment, and revoking undoes the
 * entries and the payment. Most functions accept the number of a group or of one purchase, and
 * purchasesOf resolves either into the purchases concerned.
 */
import type {
  ProduceRelation,
  PurchaseGroupSave,
  PurchaseSave,
  PurchaseSteps,
  SubPurchaseSave,
} from '@/areas/purchase/purchases.api'
import { PURCHASE_STATE } from '@/areas/purchase/states'
import { SOURCE } from '@/areas/warehouse-docs/records/storeRecordKinds'
import { materialRecords } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { revokePaymentOf } from '../finance/payments'
import { refuse } from '../serve'
import { pickAtOnce } from '../warehouse-docs/storeIn'
import { endApproval, startApproval } from './approval'
import { payInAdvance } from './bills'
import { awaitDelivery } from './deliveries'
import { returnsOf } from './returns'
import { sharedLines } from './shares'

const { IN_APPROVAL, REFUSED } = PURCHASE_STATE

export interface Purchase
  extends Document, Omit<SubPurchaseSave, 'ordersSn' | 'businessTime'>, PurchaseSteps {
  /**
   * Set when the purchase was saved as part of a group, and the link by which purchasesOf finds
   * the members.
   */
  groupOrdersSn?: string
  countRule: number
  /**
   * Held as a number of milliseconds; save converts whatever form of date comes in.
   */
  businessTime: number
}

/** One purchase for each supplier, made together. */
export interface Group extends Document, PurchaseSteps {
  countRule: number
}

export const purchases = new Documents<Purchase>('物料采购单')
export const groups = new Documents<Group>('采购组合单')

export const isGroup = (sn: string) => groups.where({ ordersSn: sn }).length > 0

/** Those of a group, or the one purchase itself. */
export const purchasesOf = (sn: string) =>
  isGroup(sn) ? purchases.where({ groupOrdersSn: sn }) : [purchases.bySn(sn)]

/**
 * Several links may name the same production order, so each number is returned once, in the order
 * of its first appearance.
 */
export const produceSnsOf = ({
  materialPurchaseProduceRelationDTOList: links,
}: {
  materialPurchaseProduceRelationDTOList: readonly ProduceRelation[]
}) => [...new Set(links.map(({ produceOrdersSn }) => produceOrdersSn))]

type Common = PurchaseSteps & { countRule: number; groupOrdersSn?: string }

function save(state: number, purchase: SubPurchaseSave, common: Common) {
  const { supplierId, storehouseId, accountId, materialPurchaseDetailDTOList: lines } = purchase
  // Drafts go through these checks too, as both ways of saving end here.
  if (!supplierId) refuse('供应商不能为空')
  if (!storehouseId) refuse('仓库不能为空')
  if (!accountId) refuse('结算账户不能为空')
  if (!lines.length) refuse('物料采购数全为0,不可提交！')
  // Written as a negation so that a number that is missing or not a number is refused as well. The
  // purchase number must be above 0, while a base number of 0 is let through.
  if (lines.some(line => !(line.purchaseUnitNumber > 0 && line.purchaseNumber >= 0)))
    refuse('采购数必须大于0')
  const { isDirectStoreIn, isDirectPick, isDirectPickStoreOut, countRule, groupOrdersSn } = common
  // Steps and countRule are spread after the purchase, so in a group those of the group win over
  // what a member brings along.
  const steps = { isDirectStoreIn, isDirectPick, isDirectPickStoreOut }
  const businessTime = Number(new Date(purchase.businessTime))
  return purchases.save('WLCG', state, { ...purchase, ...steps, countRule, groupOrdersSn, businessTime })
}

/**
 * The body serves twice, as the purchase and as the settings a group would otherwise supply.
 */
export const savePurchase = (body: PurchaseSave) => save(DRAFT, body, body).ordersSn

/** Those that a group draft has lost since are gone. */
function saveGroup(state: number, { materialPurchaseDTOList, ordersSn, ...common }: PurchaseGroupSave) {
  // The group comes first because its members need its number.
  const group = groups.save('ZCG', state, { ...common, ordersSn })
  const groupOrdersSn = group.ordersSn
  const kept = new Set(materialPurchaseDTOList.map(purchase => purchase.ordersSn))
  // Removal must precede saving: a new member gets its number only when saved, and would then be
  // missing from the kept numbers and be deleted. If the group had A and B and now lists A and a
  // new one, B goes, A is saved again and the new one is added.
  for (const { id, ordersSn: sn } of purchases.where({ groupOrdersSn }))
    if (!kept.has(sn)) purchases.delete(id)
  for (const purchase of materialPurchaseDTOList) save(state, purchase, { ...common, groupOrdersSn })
  return groupOrdersSn
}

export const savePurchaseGroup = (body: PurchaseGroupSave) => saveGroup(DRAFT, body)

function changeState(sn: string, state: number) {
  if (isGroup(sn)) groups.change(sn, { state })
  for (const { ordersSn } of purchasesOf(sn)) purchases.change(ordersSn, { state })
}

function takeEffect({ ordersSn: businessSn, ...purchase }: Readonly<Purchase>) {
  const { supplierId, storehouseId, businessTime, remark, attachmentList } = purchase
  // This has to come before posting, which finds the entry by the number of the purchase.
  materialRecords.submit({
    businessSn,
    businessItem: SOURCE.PURCHASE,
    supplierId,
    into: storehouseId,
    lines: sharedLines(purchase.materialPurchaseDetailDTOList, produceSnsOf(purchase)),
    businessTime,
    remark,
    attachmentList,
  })
  awaitDelivery(businessSn)
  payInAdvance({ ...purchase, ordersSn: businessSn })
  // Direct picking needs goods in store, so it is considered only when they are stored in
  // directly.
  if (!purchase.isDirectStoreIn) return
  const record = materialRecords.post('in', businessSn)
  if (purchase.isDirectPick) pickAtOnce(record, Boolean(purchase.isDirectPickStoreOut))
}

/** Everybody who had to has agreed to the purchase, or to the group. */
export function approved(sn: string) {
  // The state changes first and the purchases are read afterwards, so takeEffect works on
  // purchases already marked as submitted.
  changeState(sn, SUBMITTED)
  for (const purchase of purchasesOf(sn)) takeEffect(purchase)
}

export const refused = (sn: string) => changeState(sn, REFUSED)

/**
 * Both kinds arrive here saved as submitted. If an approval starts, that state is replaced and
 * nothing takes effect until approved is called; otherwise it is called right away.
 */
function submit(sn: string) {
  if (startApproval(sn)) changeState(sn, IN_APPROVAL)
  else approved(sn)
  return sn
}

export const submitPurchase = (body: PurchaseSave) => submit(save(SUBMITTED, body, body).ordersSn)
export const submitPurchaseGroup = (body: PurchaseGroupSave) => submit(saveGroup(SUBMITTED, body))

/** With all that has come of it. */
function takeBack({ ordersSn: sn }: Readonly<Purchase>) {
  // Looked at before anything is undone, so a purchase with a return keeps its entries and its
  // payment.
  const [returned] = returnsOf(sn)
  if (returned) refuse(`已有采购退货单${returned.ordersSn}，请先撤销退货单`)
  materialRecords.revokeSource(sn)
  revokePaymentOf(sn)
  purchases.change(sn, { state: REVOKED })
}

export function revokePurchase(sn: string) {
  const purchase = purchases.mustBe(sn, SUBMITTED, IN_APPROVAL, REFUSED)
  // A member shares the approval of its group, so it cannot leave while that is running. After
  // approval it can be revoked alone.
  if (purchase.groupOrdersSn && purchase.state === IN_APPROVAL) refuse('该采购单随组合单审批，请撤销组合单')
  takeBack(purchase)
  endApproval(sn)
}

export function revokePurchaseGroup(sn: string) {
  groups.mustBe(sn, SUBMITTED, IN_APPROVAL, REFUSED)
  // Members revoked on their own before are skipped, as their entries have already been taken out.
  for (const purchase of purchasesOf(sn)) if (purchase.state !== REVOKED) takeBack(purchase)
  groups.change(sn, { state: REVOKED })
  endApproval(sn)
}
