/*
 * Fits transfers of finished goods into the shared `TransferKind` shape: rights, endpoints, and
 * the translation between the backend's record and the lines of a form. `load` and `save` mirror
 * each other: what the first renames to `num` and `costPrice`, the second turns back into `number`
 * and `price`. `ways` reads the loaded lines to decide which buttons lead on to the lists of out
 * and in orders.
 */
import type { TransferKind } from '@/areas/warehouse-docs'
import { rolePermission } from '@/common/permissions'
import { openHubList } from '@/navigation/openHubList'
import type { EnteredLine } from '../lines/enteredGoods'
import { goodsStockIn } from '../lines/goodsStockIn'
import {
  deleteGoodsTransferDraft,
  getGoodsTransfer,
  revokeGoodsTransfer,
  saveGoodsTransferDraft,
  storeInGoodsTransfer,
  storeOutGoodsTransfer,
  submitGoodsTransfer,
} from './goodsTransfers.api'

export interface TransferLine extends EnteredLine {
  /**
   * `ways` only asks whether these two are truthy, so an absent number and 0 both mean that
   * nothing has moved.
   */
  outNumber?: number
  inNumber?: number
}

/** Those that wait, or with 1 those that are done, whichever the list has shown last. */
const openRecords = (list: 'FinishedInOrder' | 'FinishedOutOrder', tabBarActive: 0 | 1) => () =>
  openHubList(list, { tabBarActive })

/** Of finished goods. */
export const GOODS_TRANSFERS: TransferKind<TransferLine> = {
  title: '成品调拨单',
  route: 'AddFinishTransferOrder',
  list: 'finishTransfer',
  printType: 'FINISH_TRANSFER',
  moduleFlag: '18',
  hasHour: true,
  noun: '商品',
  submitText: '出库',
  rights: {
    draft: 'goodsStoreTransferOrderDraft',
    submit: 'goodsStoreTransferOrderSubmit',
    deleteDraft: 'goodsStoreTransferOrderDeleteDraft',
    revoke: 'goodsStoreTransferOrderDestroy',
    print: 'goodsStoreTransferOrderPrint',
    edit: rolePermission.goodsStoreTransferOrderEdit,
  },
  read: ({ goodsId: itemId, skuId, num: number }) => ({ itemId, skuId, number }),
  // Only an undefined name becomes an empty text; the other two may stay undefined.
  itemOf: ({ goodsName: name = '', goodsSn, goodsImgUrl: imgUrl }) => ({ name, goodsSn, imgUrl }),
  stockIn: goodsStockIn,
  async load(ordersSn) {
    const { data } = await getGoodsTransfer({ query: { ordersSn } })
    // The rest of a line passes through as it came, which is how `outNumber` and `inNumber` get to
    // `ways`.
    const lines = data.orderGoodsList.map(({ number: num, price: costPrice, ...line }) => ({
      ...line,
      num,
      costPrice,
    }))
    // `orderGoodsList` stays in the result too; if it comes back in a transfer to `save`, the list
    // built there wins, as it stands after the spread.
    return { ...data, lines }
  },
  // Just these four fields of a line are sent, together with whatever stands beside `line` in its
  // entry. A new field of a line has to be named here to be saved.
  save: (isDraft, { lines, ...transfer }) =>
    (isDraft ? saveGoodsTransferDraft : submitGoodsTransfer)({
      body: {
        ...transfer,
        orderGoodsList: lines.map(({ line: { goodsId, skuId, num, costPrice }, ...stocks }) => ({
          goodsId,
          skuId,
          number: num,
          price: costPrice,
          ...stocks,
        })),
      },
    }),
  remove: deleteGoodsTransferDraft,
  revoke: revokeGoodsTransfer,
  storeOut: storeOutGoodsTransfer,
  storeIn: storeInGoodsTransfer,
  // One line that has moved is enough: with `outNumber` 0 and 3 and no `inNumber`, the out orders
  // can be seen, while `see` of the in orders stays undefined.
  ways(_, lines) {
    const out = { rights: ['goodsStoreOutOrderGet'] as const }
    const into = { rights: ['goodsStoreInOrderGet'] as const }
    const hasLeft = lines.some(({ outNumber }) => outNumber)
    const hasArrived = lines.some(({ inNumber }) => inNumber)
    return {
      out: {
        go: { text: '去出库', ...out, act: openRecords('FinishedOutOrder', 0) },
        allRights: ['goodsStoreOutOrderSubmit'],
        see: hasLeft ? { text: '查看出库单', ...out, act: openRecords('FinishedOutOrder', 1) } : undefined,
      },
      in: {
        go: { text: '去入库', ...into, act: openRecords('FinishedInOrder', 0) },
        see: hasArrived ? { text: '查看入库单', ...into, act: openRecords('FinishedInOrder', 1) } : undefined,
      },
    }
  },
}
