/*
 * Lists the subjects of materials, purchasing and both kinds of warehouse, in the same shape as
 * the production areas. Each subject has a stem, and most have nothing else, so their rights and
 * words come from the common ones; only three add scopes or rights of their own.
 */
import type { Area } from './subject'

/**
 * One stem can be the beginning of another, as material is of materialType. A stem is what stands
 * directly before a common ending, so a key materialTypeEdit goes with materialType and not with
 * material. Keys that end otherwise, such as materialDeliveryOrderTake, have to be written out.
 */
export const stock: Area[] = [
  {
    label: '物料',
    subjects: [
      {
        label: '物料',
        stem: 'material',
        rights: { materialCostPriceGet: '查看…成本价', materialBarcodePrint: '打印…条码' },
      },
      { label: '物料类型', stem: 'materialType' },
      { label: '物料分类', stem: 'materialCategory' },
      { label: '物料规格', stem: 'materialProperty' },
      { label: '物料发料', stem: 'materialIssueOrder' },
      { label: '物料领料', stem: 'materialPickOrder' },
      { label: '领料退料', stem: 'materialRefundOrder' },
      { label: '物料回料', stem: 'materialRecoveryOrder' },
    ],
  },
  {
    label: '采购',
    subjects: [
      {
        label: '物料采购',
        stem: 'materialPurchaseOrder',
        scopes: [{ id: 70501, label: '查看…', choices: { materialPurchaseOrderGet: '全部' } }],
      },
      { label: '物料采购退货', stem: 'materialPurchaseRefundOrder' },
      {
        label: '物料发货',
        stem: 'materialDeliveryOrder',
        rights: {
          materialDeliveryOrderSend: '登记…',
          materialDeliveryOrderTake: '确认物料收货',
          materialDeliveryOrderDeleteSend: '删除…',
        },
      },
    ],
  },
  {
    label: '物料仓库',
    subjects: [
      { label: '物料入库', stem: 'materialStoreInOrder' },
      { label: '物料出库', stem: 'materialStoreOutOrder' },
      { label: '物料盘点', stem: 'materialStoreOrder' },
      { label: '物料调拨', stem: 'materialStoreTransferOrder' },
      { label: '物料库存流水', stem: 'materialStoredRecord' },
    ],
  },
  {
    label: '成品仓库',
    subjects: [
      { label: '生产入库', stem: 'produceStoreInOrder' },
      { label: '生产出库', stem: 'produceStoreOutOrder' },
      { label: '出库退货', stem: 'goodsRejectOrder' },
      { label: '成品入库', stem: 'goodsStoreInOrder' },
      { label: '成品出库', stem: 'goodsStoreOutOrder' },
      { label: '成品盘点', stem: 'goodsStoreOrder' },
      { label: '成品调拨', stem: 'goodsStoreTransferOrder' },
      { label: '成品库存流水', stem: 'goodsStoredRecord' },
    ],
  },
]
