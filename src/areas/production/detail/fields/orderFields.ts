/*
 * Turns an order record into the flat list of labels and values to be read, leaving out entries
 * whose condition or permission does not hold. Small builders for text, dates and picked rows pair
 * each value with an edit handler, which only passes a description of the edit to `open`; nothing
 * is saved here. The handlers share one gate that withholds them once the order is finished.
 * Values and permissions are read during the call, so the list has to be built again after they
 * change.
 */
import { defineAsyncComponent, type Component } from 'vue'
import { DepartmentSelect, StaffSelect } from '@/areas/account'
import { StoreSelect } from '@/areas/basedata'
import { ClientSelect, SupplierSelect } from '@/areas/partner'
import { formatTime } from '@/common/dates'
import { ORDER_STATUS, PRODUCE_TYPE_OPTIONS } from '@/common/states/productionStates'
import type { Fact } from '@/kit/widgets/facts'
import { useUserStore } from '@/store/user'
import type { ProduceOrderHead } from '../../record/orderParts'
import { PRODUCE_TYPE } from '../../record/produceOrder'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import { produceOrderTypes } from '../../types/orderTypes'
import type { DateEdit, FieldEdit, ListEdit, TextEdit } from './fieldEdit'

const DictionarySelect = defineAsyncComponent(() => import('@/kit/dictionary/DictionarySelect.vue'))

const { PROCESSING, WAITPROCESS, COMPLETE, WITHDRAW } = ORDER_STATUS

/**
 * A withdrawn order is as closed to editing as a completed one; other states still count as open.
 */
export const isFinished = ({ state }: ProduceOrderHead) => state === COMPLETE || state === WITHDRAW

/**
 * Gives an array to spread, so a condition that fails adds no entry instead of an empty one. The
 * test is for truthiness, so an empty order number drops its entry too. Items are arguments and
 * are built even when they are then dropped.
 */
const when = <Item>(holds: unknown, ...items: Item[]) => (holds ? items : [])

/** The fields of an order as they are read, two to a row; `open` edits those that can still be changed. */
export function orderFields(
  { order, produceOrderFactories: factories = [] }: ProduceOrderRecord,
  open: (edit: FieldEdit) => void,
): Fact[] {
  const user = useUserStore()
  const { type, state } = order
  const isOwn = type === PRODUCE_TYPE.OWN
  const isBought = type === PRODUCE_TYPE.BOUGHT

  // A missing `edit` is what marks a field as read-only, hence undefined instead of a function
  // that does nothing.
  const editable = (edit: FieldEdit) => (isFinished(order) ? undefined : () => open(edit))

  // An empty string reads 无 just like a missing value, because of `||`. `more` is spread last, so
  // it can add to the edit or override it.
  const text = (label: string, field: TextEdit['field'], more: Partial<TextEdit> = {}): Fact => ({
    label,
    value: order[field] || '无',
    edit: editable({ by: 'text', field, label, ...more }),
  })
  const longText = (label: string, field: TextEdit['field']): Fact => ({
    ...text(label, field, { multiline: true }),
    wide: true,
  })

  // `precision` steers both display and editor: without it the value is cut to the day, with
  // 'minute' the format is left to formatTime.
  const date = (label: string, field: DateEdit['field'], precision?: 'minute'): Fact => ({
    label,
    value: formatTime(order[field], precision ? undefined : 'YYYY-MM-DD', '---'),
    edit: editable({ by: 'date', field, precision }),
  })

  // The id in `field` is what changes, the text in `name` is what is read, so an id without a name
  // shows 无. Given `settings` replace the default as a whole: 客户 gets the title 选择客户, the
  // warehouse lists get none from here.
  const pick = (
    label: string,
    [field, name]: [field: ListEdit['field'], name: NonNullable<ListEdit['name']>],
    list: Component,
    settings: object = { title: `选择${label}` },
  ): Fact => ({
    label,
    value: order[name] || '无',
    edit: editable({ by: 'list', field, name, list, settings }),
  })
  // Built ahead because the list uses it either as it is or with `edit` removed, when the order is
  // neither in PROCESSING nor in WAITPROCESS.
  const department = pick('生产部门', ['departmentId', 'departmentName'], DepartmentSelect, {})

  // Array order is reading order. Where an entry spreads `pick` and then sets `value`, the later
  // one wins: an orderType of 0 shows --- even if a type name is there.
  return [
    ...when(order.outerOrdersSn && user.isAuthByThirdparty, {
      label: '外部单号',
      value: order.outerOrdersSn,
    }),
    ...when(user.isAuthByJST, text('线上订单号', 'onlineSn'), date('订单付款日期', 'payTime')),
    {
      ...pick('订单类型', ['orderType', 'orderTypeName'], DictionarySelect, {
        dictionary: { ...produceOrderTypes, keepsChoice: true },
      }),
      value: (order.orderType && order.orderTypeName) || '---',
    },
    { label: '生产类型', value: PRODUCE_TYPE_OPTIONS.find(({ code }) => code === type)?.name },
    ...when(isOwn && user.supplierInfoDataPermission, {
      label: '配合加工厂',
      value: factories.map(({ factoryName }) => factoryName).join('、') || '---',
      wide: true,
      edit: editable({
        by: 'list',
        field: 'produceOrderFactories',
        list: SupplierSelect,
        settings: { title: '选择配合加工厂', offer: 'factory', multiple: true },
      }),
    }),
    ...when(isBought && user.supplierInfoDataPermission, { label: '供应商', value: order.supplierName }),
    ...when(isBought, { label: '采购单价', value: order.purchasePrice }),
    pick('入库仓库', ['storehouseId', 'storehouseName'], StoreSelect, { offer: 'byKind' }),
    {
      ...pick('物料仓库', ['materialStorehouseId', 'materialStorehouseName'], StoreSelect, {
        offer: 'own',
        clearable: true,
      }),
      help: '采购、领料、发料、回料操作时，会默认带入该物料仓库',
    },
    ...when(
      isOwn,
      state === PROCESSING || state === WAITPROCESS ? department : { ...department, edit: undefined },
      { label: '生产负责人', value: order.managerName },
    ),
    { label: '下单时间', value: formatTime(order.createTime, 'YYYY-MM-DD HH:mm:ss', '无') },
    date('计划交货', 'deliveryTime'),
    date('合同日期', 'contractTime'),
    date('业务日期', 'businessTime', 'minute'),
    pick('客户', ['clientId', 'clientName'], ClientSelect),
    text('客户款号', 'customDesignSn', { multiline: true, maxlength: 30 }),
    pick('跟单员', ['followerId', 'follower'], StaffSelect),
    pick('纸样师', ['patternDesignerId', 'patternDesignerName'], StaffSelect),
    pick('PMC', ['pmcUserId', 'pmcUserName'], StaffSelect),
    pick('采购员', ['purchaseUserId', 'purchaseUserName'], StaffSelect),
    ...when(order.isPurchaseOrderSn, { label: '进销存采购单', wide: true }),
    longText('前工艺', 'lastProcess'),
    longText('采购说明', 'purchaseDescription'),
    longText('生产说明', 'produceDescription'),
    longText('备注', 'remark'),
  ]
}
