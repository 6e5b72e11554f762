import { computed, ref, watch } from 'vue'
import { accSub, accSum } from '@/common/decimals'
import { isKnitByKilo } from '@/common/fabric'
import { latestOnly } from '@/common/requests/latestOnly'
import { alert } from '@/platform/dialogs'
import { ALLOCATION_RULES } from '../columns/allocationRules'
import { renewedLines } from '../order/renewedLines'
import { getMaterialAllocation, type AllocatedLine, type AllocationQuery } from '../records/allocation.api'
import type { StoreInDetail, StoreWinDetail } from '../records/storeIn.api'
import { follow, followBoth, type Quantity } from './lineEditing'
import { allocate } from './materialAllocation'
import {
  pendingReceipt,
  postedReceipt,
  RECEIVED,
  type Receipt,
  type ReceiptLine,
  type ReceiptShare,
} from './receipt'

const WAITING = { purchaseInNumber: 'winNumber', inNumber: 'baseWinNumber' } as const
const other = (key: Quantity): Quantity => (key === 'inNumber' ? 'purchaseInNumber' : 'inNumber')

interface OfSku {
  materialSkuId: number
}
const isSameSku = (one: OfSku) => (another: OfSku) => one.materialSkuId === another.materialSkuId

async function ask(call: { body: AllocatedLine[]; query: AllocationQuery }) {
  const { data } = await getMaterialAllocation(call)
  return { asked: call.body, data }
}

/** A purchase that is being stored in, with what each production order gets of it. */
export function useMaterialReceipt() {
  const receipt = ref<Receipt>({ lines: [], shares: [] })
  /** How it is spread over the orders, and the order that is served first. */
  const rule = ref<number>(ALLOCATION_RULES[0].code)
  const firstSn = ref('')
  let pending: StoreWinDetail | undefined
  let allocated: Promise<unknown> = Promise.resolve()

  /** Once more, when others have moved part of it: what was typed stays. */
  function open(detail: StoreWinDetail, isAgain = false) {
    pending = detail
    const now = pendingReceipt(detail)
    if (!isAgain) return void (receipt.value = now)
    const before = receipt.value
    const lines = renewedLines(now.lines, before.lines, RECEIVED)
    const source = (line: ReceiptLine) => [before, now].find(one => one.lines.includes(line))
    const shares = lines.flatMap(line => (source(line) ?? now).shares.filter(isSameSku(line)))
    receipt.value = { lines, shares }
    for (const line of lines) {
      if (source(line)) continue
      spread(line, 'purchaseInNumber')
      spread(line, 'inNumber')
    }
  }

  const show = (detail: StoreInDetail) => (receipt.value = postedReceipt(detail))

  const chosenRule = () => ALLOCATION_RULES.find(({ code }) => code === rule.value) ?? ALLOCATION_RULES[0]
  const sharesOf = (sku: OfSku) => receipt.value.shares.filter(isSameSku(sku))

  function spread(line: ReceiptLine, key: Quantity) {
    const shares = sharesOf(line)
    const takers = shares.map(share => ({ ...share.order, ...share, waiting: share[WAITING[key]] }))
    const arrival = { number: line[key] || 0, waiting: line[WAITING[key]] }
    const numbers = allocate(arrival, takers, chosenRule(), firstSn.value)
    for (const [index, share] of shares.entries()) share[key] = numbers[index] ?? 0
  }

  /** What was typed after the question stays. */
  const isStill = ({ materialSkuId, storeInNumber }: AllocatedLine) =>
    receipt.value.lines.find(isSameSku({ materialSkuId }))?.inNumber === storeInNumber

  const askAllocation = latestOnly(ask, ({ asked, data }) => {
    // A material may have one entry, or one for each of its colours.
    const given = data.flatMap(({ produceMaterialStoreInDtList = [] }) => produceMaterialStoreInDtList)
    for (const line of asked.filter(isStill)) {
      const shares = sharesOf(line)
      const ofSku = given.filter(isSameSku(line))
      const numbers = shares.map(
        ({ produceOrdersSn: sn }) => ofSku.find(one => one.produceOrdersSn === sn)?.storeInNumber ?? 0,
      )
      // It also gives some to orders that were taken out here.
      if (accSum(numbers) !== line.storeInNumber) continue
      for (const [index, share] of shares.entries()) share.inNumber = numbers[index] ?? 0
    }
  })

  // The server splits what is kept in stock, the phone what was bought; until that has answered, both.
  watch([rule, firstSn], () => {
    if (!pending) return
    const { lines } = receipt.value
    for (const line of lines) {
      spread(line, 'purchaseInNumber')
      spread(line, 'inNumber')
    }
    const body = pending.orderMaterialList.flatMap(material => {
      const { produceMaterialStoreInDtList: _, ...loaded } = material
      const line = lines.find(isSameSku(material))
      return line ? { ...loaded, storeInNumber: line.inNumber || 0 } : []
    })
    const { ordersSn } = pending.order
    const query = { ordersSn, allocationRule: rule.value, priorityProduceOrdersSn: firstSn.value }
    // Without an answer the base quantities stay as the phone has split them.
    allocated = askAllocation({ body, query }).catch(() => {})
  })

  /** After one figure of a SKU was typed. */
  function editLine(line: ReceiptLine, field: string) {
    const before = line.inNumber
    follow(line, field)
    const isQuantity = field === 'purchaseInNumber' || field === 'inNumber'
    if (isQuantity) spread(line, 'purchaseInNumber')
    if (isQuantity || line.inNumber !== before) spread(line, 'inNumber')
    if (isKnitByKilo(line) && !(Number(line.weight) > 0)) {
      void alert({ message: '净重只能大于0', messageAlign: 'left' })
    }
  }

  /** After the quantity of one production order was typed: the SKU follows it, the other orders stay. */
  function editShare(share: ReceiptShare, field: string) {
    const line = receipt.value.lines.find(isSameSku(share))
    if (!line || (field !== 'purchaseInNumber' && field !== 'inNumber')) return
    const shares = sharesOf(share)
    const rest = other(field)
    const others = accSum(shares.filter(each => each !== share).map(each => each[rest]))
    line[field] = accSum(shares.map(each => each[field]))
    if (share[field]) {
      follow(line, field)
      share[rest] = accSub(line[rest] || 0, others)
    } else {
      // Whoever gets none gets none in either unit, however the others were rounded.
      share[rest] = 0
      line[rest] = others
      followBoth(line)
    }
  }

  function removeLine(line: OfSku) {
    const { lines, shares } = receipt.value
    const isOther = (one: OfSku) => !isSameSku(line)(one)
    receipt.value = { lines: lines.filter(isOther), shares: shares.filter(isOther) }
  }

  /** One production order gets nothing of the SKU; a material that is left without orders is not stored in. */
  function removeShare(share: ReceiptShare) {
    const { lines, shares } = receipt.value
    const left = shares.filter(each => each !== share)
    const line = lines.find(isSameSku(share))
    if (line) {
      line.inNumber = accSub(line.inNumber || 0, share.inNumber || 0)
      line.purchaseInNumber = accSub(line.purchaseInNumber || 0, share.purchaseInNumber || 0)
      followBoth(line)
    }
    const { materialId } = share
    const hasOrders = left.some(each => each.materialId === materialId)
    const isKept = (each: ReceiptLine) => each !== line || Number(each.inNumber) > 0
    const kept = lines.filter(each => isKept(each) && (hasOrders || each.materialId !== materialId))
    receipt.value = { lines: kept, shares: left.filter(each => kept.some(isSameSku(each))) }
  }

  /** Everything that waits, or nothing. */
  function fill(isAll: boolean) {
    // Production orders that were taken out wait for their part of it, too.
    if (isAll && pending) {
      const { lines } = receipt.value
      const { shares } = pendingReceipt(pending)
      receipt.value = { lines, shares: shares.filter(share => lines.some(isSameSku(share))) }
    }
    for (const row of [...receipt.value.lines, ...receipt.value.shares]) {
      row.purchaseInNumber = isAll ? row.winNumber : 0
      row.inNumber = isAll ? row.baseWinNumber : 0
    }
    receipt.value.lines.forEach(followBoth)
  }

  return {
    receipt,
    rule,
    firstSn,
    open,
    show,
    editLine,
    editShare,
    removeLine,
    removeShare,
    fill,
    /** Base quantities follow the rule that was chosen last. */
    allocated: () => allocated,
    total: computed(() => accSum(receipt.value.lines.map(line => line.purchaseInNumber))),
  }
}
