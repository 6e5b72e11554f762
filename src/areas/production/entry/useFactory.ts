import { toValue, type MaybeRefOrGetter } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { AWAITED, orNothing } from '@/api/orNothing'
import { isFactory, querySupplierList, type ChosenSupplier } from '@/areas/partner'
import { getQuotation, QUOTATION_STATE, queryQuotations } from '@/areas/plan'
import { useUserStore } from '@/store/user'
import { factoryStorehouse } from '../record/factoryStorehouse'
import { PRODUCE_TYPE } from '../record/produceOrder'
import type { OrderForm } from './orderForm'

/** Who sews the order, or sells it, and what follows from that: warehouses, and fees where they are quoted first. */
export function useFactory(
  form: OrderForm,
  needsQuotation: () => boolean,
  lastStorehouse: MaybeRefOrGetter<Storehouse | undefined>,
) {
  const user = useUserStore()
  /** Whose warehouses the order has: the next factory may have none, or they are still on their way. */
  let host: ChosenSupplier | undefined
  /** Its warehouse, as the order has taken it. */
  let hosting: Storehouse | undefined

  /** What was asked for is not for what has been chosen since then. */
  const isStill = (asked: Partial<OrderForm>) =>
    Object.entries(asked).every(([field, value]) => form[field as keyof OrderForm] === value)

  async function importQuotation(quotationOrderId: number) {
    const { supplier, goods } = form
    const { data } = await getQuotation({ query: { quotationOrderId } })
    if (!isStill({ supplier, goods })) return
    form.fees = (data.quotationDts ?? []).map(({ name, price }) => ({ name, price, number: 0 }))
    form.feeInfo = { quotationOrderId, remark: data.remark, factoryLeaderName: data.factoryLeaderName }
    form.feeAttachments = data.attachments ?? []
  }

  /** What one factory has agreed to does not hold for another. */
  function dropFees() {
    if (needsQuotation()) Object.assign(form, { fees: [], feeInfo: undefined, feeAttachments: [] })
  }

  /** Takes the fees that this factory has quoted last for this style. */
  async function findQuotation() {
    const { supplier, goods } = form
    if (!supplier || !goods || !needsQuotation()) return
    const found = await orNothing(queryQuotations, {
      body: {
        searchKey: '',
        factoryId: supplier.id,
        goodsId: goods.id,
        states: [QUOTATION_STATE.AGREED],
      },
      query: { page: 1, limit: 20, sidx: 'acceptTime', sord: 'desc' },
      ...AWAITED,
    })
    if (!found || !isStill({ supplier, goods })) return
    const [newest] = found.list
    if (newest) await importQuotation(newest.quotationOrderId)
  }

  function moveOut(own = hosting) {
    if (!own) return
    if (form.storehouse?.id === own.id) form.storehouse = undefined
    if (form.materialStorehouse?.id === own.id) form.materialStorehouse = toValue(lastStorehouse)
  }

  async function takeStorehouse(supplier: ChosenSupplier) {
    const { storehouse } = form
    const own = await factoryStorehouse(supplier.id)
    if (!isStill({ supplier, storehouse })) return
    // Without an answer, the goods would go to the factory that was chosen before; a draft or a copy names its warehouse.
    if (!own) return moveOut(hosting ?? (host && form.storehouse))
    host = supplier
    form.storehouse = hosting = own
    if (user.switches.materialStoreHouseStrategy) form.materialStorehouse = own
  }

  /** What the factory does not sew is neither stored there nor made of what lies there. */
  async function leave() {
    const supplier = host ?? form.supplier
    if (!supplier) return
    host = form.supplier = undefined
    const own = await factoryStorehouse(supplier.id)
    if (!form.supplier || form.type !== PRODUCE_TYPE.OUTSOURCED) moveOut(own)
  }

  async function choose(supplier: ChosenSupplier | undefined, isAutomatic = false) {
    if (!isAutomatic) dropFees()
    if (!supplier) return leave()
    host ??= form.supplier
    form.supplier = supplier
    if (form.type === PRODUCE_TYPE.OUTSOURCED) await takeStorehouse(supplier)
    await findQuotation()
  }

  /** It came with the style: nobody has chosen it. */
  let usual: ChosenSupplier | undefined
  /** The factory that usually sews a style. */
  async function chooseUsual(factoryId: number | undefined) {
    if (form.supplier === usual) void leave()
    const { goods, supplier, type } = form
    const isWanted = factoryId && type === PRODUCE_TYPE.OUTSOURCED
    const body = { id: factoryId, status: 1, page: 1, limit: 1 }
    const found = isWanted ? await orNothing(querySupplierList, { ...AWAITED, body }) : undefined
    if (!isStill({ goods, supplier, type })) return
    const [factory] = found?.list ?? []
    // Whoever was chosen before the style may have quoted for it.
    if (!factory || !isFactory(factory)) return findQuotation()
    usual = { ...factory, name: factory.supplierName }
    await choose(usual, true)
  }

  function setType(type: number) {
    form.type = type
    void leave()
    dropFees()
    if (
      type === PRODUCE_TYPE.OUTSOURCED &&
      !user.switches.afterInquirySubmitProduceOrder &&
      !form.fees.length
    )
      form.fees = [{ name: '加工费', price: 0, number: 0 }]
  }

  return { choose, chooseUsual, setType, importQuotation }
}
