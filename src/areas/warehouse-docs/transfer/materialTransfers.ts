import { rolePermission } from '@/common/permissions'
import { ORDERSTATE } from '@/common/states/documentStates'
import { openHubList } from '@/navigation/openHubList'
import { navigate } from '@/navigation/router'
import { stockIn } from '../records/stockIn'
import {
  deleteTransferDraft,
  getTransfer,
  revokeTransfer,
  saveTransferDraft,
  storeInTransfer,
  storeOutTransfer,
  submitTransfer,
} from './materialTransfers.api'
import type { TransferKind } from './transferKind'
import { loadedLines, type DraftLine } from './transferLines'

const hasLeft: readonly number[] = [ORDERSTATE.END, ORDERSTATE.PARTOUTBOUND]

/** Of materials. */
export const MATERIAL_TRANSFERS: TransferKind<DraftLine> = {
  title: '调拨单',
  route: 'TransferOrder',
  list: 'storeTransferList',
  printType: 'STORE_TRANSFER',
  moduleFlag: '16',
  noun: '物料',
  submitText: '调拨',
  rights: {
    draft: 'materialStoreTransferOrderDraft',
    submit: 'materialStoreTransferOrderSubmit',
    deleteDraft: 'materialStoreTransferOrderDeleteDraft',
    revoke: 'materialStoreTransferOrderDestroy',
    print: 'materialStoreTransferOrderPrint',
    edit: rolePermission.materialStoreTransferOrderEdit,
    view: 'materialStoreTransferOrderGet',
  },
  read: ({ materialId: itemId, materialSkuId: skuId, number }) => ({ itemId, skuId, number }),
  itemOf: ({ materialName: name, materialSn, imgUrl }) => ({ name, materialSn, imgUrl }),
  stockIn,
  async load(ordersSn) {
    const { data } = await getTransfer({ query: { ordersSn } })
    return { ...data, lines: loadedLines(data) }
  },
  save: (isDraft, { lines, ...transfer }) =>
    (isDraft ? saveTransferDraft : submitTransfer)({
      body: {
        ...transfer,
        orderMaterialList: lines.map(({ line: { materialId, materialSkuId, number, price }, ...stocks }) => ({
          materialId,
          materialSkuId,
          number,
          price,
          ...stocks,
        })),
      },
    }),
  remove: deleteTransferDraft,
  revoke: revokeTransfer,
  storeOut: storeOutTransfer,
  storeIn: storeInTransfer,
  ways({ ordersSn, state }) {
    /** The store records of this transfer: those that wait, or those that have moved it. */
    const open = (list: 'StoreInOrder' | 'StoreOutOrder', tabBarActive: 0 | 1) => () =>
      openHubList(list, { searchKey: ordersSn, tabBarActive })
    const goOut = () => navigate('MaterialStoreOutOrder', { query: { goStoreOutSn: ordersSn } })
    const storing = ['materialStoreInOrderSubmit'] as const
    const seeOut = { text: '查看出库单', act: open('StoreOutOrder', 1) }
    const seeIn = {
      text: '查看入库单',
      rights: ['materialStoreInOrderGet'] as const,
      act: open('StoreInOrder', 1),
    }
    return {
      out: { go: { text: '去出库', act: goOut }, see: hasLeft.includes(state) ? seeOut : undefined },
      in: {
        go: { text: '去入库', rights: storing, act: open('StoreInOrder', 0) },
        allRights: storing,
        see: state === ORDERSTATE.END ? seeIn : undefined,
      },
    }
  },
}
