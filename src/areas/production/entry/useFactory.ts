import { queryStorehouseList } from '@/api/defaults.api'
import { isFactory, querySupplierList, type ChosenSupplier } from '@/areas/partner'
import { getQuotation, QUOTATION_STATE, queryQuotations } from '@/areas/plan'
import { useUserStore } from '@/store/user'
import { PRODUCE_TYPE } from '../record/produceOrder'
import type { OrderForm } from './orderForm'
import { QUIET, suggested } from './suggested'

/** Who sews the order, or sells it, and what follows from that: warehouses, and fees where they are quoted first. */
export function useFactory(form: OrderForm, needsQuotation: () => boolean) {
  const user = useUserStore()

  async function importQuotation(quotationOrderId: number) {
    const { data } = await getQuotation({ query: { quotationOrderId } })
    form.fees = data.quotationDts.map(({ name, price }) => ({ name, price, number: 0 }))
    form.feeInfo = { quotationOrderId, remark: data.remark, factoryLeaderName: data.factoryLeaderName }
    form.feeAttachments = data.attachments ?? []
  }

  /** Takes the fees that this factory has quoted last for this style. */
  async function findQuotation(isAutomatic: boolean) {
    const { supplier, goods } = form
    if (!supplier || !goods || !needsQuotation()) return
    const found = await suggested(
      queryQuotations({
        body: {
          searchKey: '',
          factoryId: supplier.id,
          goodsId: goods.id,
          states: [QUOTATION_STATE.AGREED],
        },
        query: { page: 1, limit: 20, sidx: 'acceptTime', sord: 'desc' },
        ...QUIET,
      }),
    )
    if (!found || form.supplier !== supplier || form.goods !== goods) return
    const [newest] = found.list
    if (newest) await importQuotation(newest.quotationOrderId)
    else if (!isAutomatic) Object.assign(form, { fees: [], feeInfo: undefined, feeAttachments: [] })
  }

  async function takeStorehouse(factory: ChosenSupplier) {
    const found = await suggested(
      queryStorehouseList({ body: { supplierId: factory.id }, query: { page: 1, limit: 1 }, ...QUIET }),
    )
    const [own] = found?.list ?? []
    if (!own || form.supplier !== factory) return
    form.storehouse = own
    if (user.switches.materialStoreHouseStrategy) form.materialStorehouse = own
  }

  async function choose(supplier: ChosenSupplier | undefined, isAutomatic = false) {
    form.supplier = supplier
    if (!supplier) return
    if (form.type === PRODUCE_TYPE.OUTSOURCED) await takeStorehouse(supplier)
    await findQuotation(isAutomatic)
  }

  /** The factory that usually sews a style. */
  async function chooseUsual(factoryId: number | undefined) {
    if (!factoryId || form.type !== PRODUCE_TYPE.OUTSOURCED) return
    const { goods, supplier } = form
    const found = await suggested(querySupplierList({ body: { id: factoryId, page: 1, limit: 1 }, ...QUIET }))
    const [factory] = found?.list ?? []
    if (factory && isFactory(factory) && form.goods === goods && form.supplier === supplier)
      await choose({ ...factory, name: factory.supplierName }, true)
  }

  function setType(type: number) {
    form.type = type
    form.supplier = undefined
    if (
      type === PRODUCE_TYPE.OUTSOURCED &&
      !user.switches.afterInquirySubmitProduceOrder &&
      !form.fees.length
    )
      form.fees = [{ name: '加工费', price: 0, number: 0 }]
  }

  return { choose, chooseUsual, setType, importQuotation }
}
