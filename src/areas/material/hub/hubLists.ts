/*
 * Describes every list that the shared screen can show: its texts, its behaviour, the route for a
 * new document, and the components that draw the list and its filter. Most components come from
 * other areas and are adapted by fixed props, so one component can serve several entries. The
 * material list and its filter are loaded only when first rendered. `isHubKey` checks a key from
 * outside before it is used to look up an entry, while `offeredLists` picks what the title menu
 * shows at the moment it is called.
 */
import { defineAsyncComponent, type Component } from 'vue'
import {
  FinishChecked,
  FinishedFilterPanel,
  FinishedRecordList,
  FinishTransfer,
  noFinishedFilter,
} from '@/areas/finished'
import { FactoryFilter, FactoryOrderList, MaterialPicking, noFactoryFilter } from '@/areas/material-docs'
import {
  MaterialDelivery,
  noPurchaseFilter,
  PurchaseFilter,
  PurchaseList,
  PurchaseRetailList,
} from '@/areas/purchase'
import {
  DocumentFilter,
  getTransfers,
  materialCheckCalls,
  noDocumentFilter,
  noStoreRecordFilter,
  noTransferFilter,
  StockCheckList,
  StoreRecordFilter,
  StoreRecordList,
  TransferFilter,
  TransferList,
} from '@/areas/warehouse-docs'
import { rolePermission, type PermissionKey } from '@/common/permissions'
import { navigate } from '@/navigation/router'
import type { RouteName } from '@/navigation/routes'
import type { RefreshList } from '@/store/refreshOrder'
import { useUserStore } from '@/store/user'
import { noMaterialFilter } from '../list/materialFilter'

/** What an area hands over to have its list shown here. */
export interface HubView {
  /** Takes `HubListInputs` and `v-model:tab`. */
  list: Component
  /**
   * Fixed for the entry, which lets two entries share a component: `StoreRecordList` shows
   * outgoing or incoming records depending on `side`.
   */
  listProps?: object
  /** Takes the binding of a `FilterPanel` as `panel`. */
  filter: Component
  /**
   * `StoreRecordFilter` serves four entries this way: returns add `withOutState`, deliveries add
   * `withDelivery`, and the two store lists pass nothing.
   */
  filterProps?: object
  /** It asks for other things in each half, and takes `done`. */
  filtersHalves?: true
  /**
   * A function rather than an object, so that the empty filter can be made when it is needed
   * instead of one object being shared by the entries that name it.
   */
  noFilter: () => object
}

/**
 * The flags can only be true or absent, so an entry states just what sets it apart, and leaving a
 * flag out means the usual behaviour.
 */
interface HubList {
  text: string
  /** Of the search. */
  placeholder: string
  /**
   * Set for the two stock-takes, of materials and of finished goods.
   */
  noScan?: true
  /** Opened from elsewhere, and not chosen here. */
  apart?: true
  /**
   * Leaving it out means that the list is offered. It is asked anew each time the menu is put
   * together, and it has no effect on an entry marked `apart`, which stays out of the menu anyway.
   */
  isOffered?: () => boolean
  /** What waits, and what is done. */
  halves?: readonly [string, string]
  /** The tab stays when the list is opened again. */
  keepsTab?: true
  /** The filter does not stay when the list is opened again. */
  forgetsFilter?: true
  /** Orders in groups or one by one. */
  hasModes?: true
  /**
   * Missing where the entry names no route for a new document, as for deliveries and for the
   * records of goods going in or out.
   */
  add?: {
    /**
     * Two entries may name the same route: picking and returning both use `PickingReturnOrder`,
     * and only picking sets `mode`.
     */
    route: RouteName
    /** Any of them will do, unless all are needed. */
    rights: readonly PermissionKey[]
    /**
     * Set for the stock-take and the transfer of finished goods; for the other entries with `add`,
     * one of the rights is enough.
     */
    needsAll?: true
    /** Tells the editor what kind of document it is to make. */
    mode?: true
    /**
     * Must be one of the names in `RefreshList`. Entries may share one, as picking and returning
     * do with 'pick'; some of those with `add` have none.
     */
    flag?: RefreshList
  }
  view: HubView
}

/**
 * The store is asked inside the function and not while the module loads, when Pinia may not be
 * active yet. This also lets a changed switch count the next time the menu is built.
 */
const isIssuing = () => useUserStore().switches.isOpenMaterialIssue
const { goodsStoreOrderEdit, goodsStoreTransferOrderEdit } = rolePermission

/**
 * Builds the view for both directions, so that the list and its filter get the same `side` and
 * cannot drift apart.
 */
const finishedRecords = (side: 'in' | 'out'): HubView => ({
  list: FinishedRecordList,
  listProps: { side },
  filter: FinishedFilterPanel,
  filterProps: { side },
  filtersHalves: true,
  noFilter: noFinishedFilter,
})

/**
 * The order of the entries is the order of the menu, so moving one here moves it there.
 * `satisfies` checks each entry against `HubList` but keeps the exact keys, from which `HubKey` is
 * derived; a plain annotation as a record of strings would widen them to any string.
 */
const lists = {
  MaterialManagementList: {
    text: '物料管理',
    placeholder: '搜索名称/货号/条码/供应商货号/备注',
    keepsTab: true,
    add: { route: 'AddMaterial', rights: rolePermission.materialEdit, flag: 'addMaterial' },
    view: {
      list: defineAsyncComponent(() => import('../list/MaterialManagementList.vue')),
      filter: defineAsyncComponent(() => import('../list/MaterialFilter.vue')),
      filterProps: { showStorehouse: true },
      noFilter: noMaterialFilter,
    },
  },
  PurchaseList: {
    text: '物料采购',
    placeholder: '搜索采购&生产单号/供应商/物料',
    hasModes: true,
    add: { route: 'AddPurchaseOrder', rights: rolePermission.materialPurchaseOrderEdit },
    view: { list: PurchaseList, filter: PurchaseFilter, noFilter: noPurchaseFilter },
  },
  PurchaseRetailList: {
    text: '物料采购退货',
    placeholder: '搜索采购&退货单号/供应商/物料',
    add: { route: 'PurchaseRetailOrder', rights: rolePermission.materialPurchaseRefundOrderEdit },
    view: {
      list: PurchaseRetailList,
      filter: StoreRecordFilter,
      filterProps: { withOutState: true },
      noFilter: noStoreRecordFilter,
    },
  },
  MaterialIssue: {
    text: '物料发料',
    placeholder: '物料/单号/备注',
    isOffered: isIssuing,
    add: { route: 'AddMaterialIssueOrder', rights: rolePermission.materialIssueOrderEdit, flag: 'issue' },
    view: { list: FactoryOrderList, filter: FactoryFilter, noFilter: noFactoryFilter },
  },
  StoreList: {
    text: '物料盘点',
    placeholder: '搜索单号/仓库/物料',
    noScan: true,
    add: { route: 'InventoryOrder', rights: rolePermission.materialStoreOrderEdit, flag: 'inventory' },
    view: {
      list: StockCheckList,
      listProps: { load: materialCheckCalls.list, flag: 'inventory' },
      filter: DocumentFilter,
      noFilter: noDocumentFilter,
    },
  },
  StoreTransferList: {
    text: '物料调拨',
    placeholder: '搜索单号/仓库/物料',
    add: { route: 'TransferOrder', rights: rolePermission.materialStoreTransferOrderEdit },
    view: {
      list: TransferList,
      listProps: {
        load: getTransfers,
        flag: 'storeTransferList',
        // Goes to the route that `add` names too, here with the number of the order in the query.
        openOrder: (ordersSn: string) => navigate('TransferOrder', { query: { ordersSn } }),
      },
      filter: TransferFilter,
      noFilter: noTransferFilter,
    },
  },
  MaterialDelivery: {
    text: '物料发货',
    placeholder: '搜索单号/收货码/物料',
    forgetsFilter: true,
    view: {
      list: MaterialDelivery,
      filter: StoreRecordFilter,
      filterProps: { withDelivery: true },
      noFilter: noStoreRecordFilter,
    },
  },
  StoreOutOrder: {
    text: '物料出库',
    placeholder: '搜索单号/供应商/物料',
    halves: ['待出库管理', '已出库管理'],
    view: {
      list: StoreRecordList,
      listProps: { side: 'out' },
      filter: StoreRecordFilter,
      noFilter: noStoreRecordFilter,
    },
  },
  StoreInOrder: {
    text: '物料入库',
    placeholder: '搜索单号/供应商/物料/生产单信息',
    halves: ['待入库管理', '已入库管理'],
    view: {
      list: StoreRecordList,
      listProps: { side: 'in' },
      filter: StoreRecordFilter,
      noFilter: noStoreRecordFilter,
    },
  },
  MaterialPicking: {
    text: '物料领料',
    placeholder: '搜索生产&领料单号/仓库/物料',
    add: {
      route: 'PickingReturnOrder',
      rights: rolePermission.materialPickOrderEdit,
      mode: true,
      flag: 'pick',
    },
    view: {
      list: MaterialPicking,
      listProps: { isPicking: true },
      filter: DocumentFilter,
      noFilter: noDocumentFilter,
    },
  },
  MaterialReturn: {
    text: '物料退料',
    placeholder: '搜索生产&退料单号/仓库/物料',
    add: { route: 'PickingReturnOrder', rights: rolePermission.materialRefundOrderEdit, flag: 'pick' },
    view: { list: MaterialPicking, filter: DocumentFilter, noFilter: noDocumentFilter },
  },
  MaterialRecovery: {
    text: '物料回料',
    placeholder: '物料/单号/备注',
    isOffered: isIssuing,
    add: {
      route: 'AddMaterialRecoveryOrder',
      rights: rolePermission.materialRecoveryOrderEdit,
      flag: 'recovery',
    },
    view: {
      list: FactoryOrderList,
      listProps: { isRecovery: true },
      filter: FactoryFilter,
      filterProps: { isRecovery: true },
      noFilter: noFactoryFilter,
    },
  },
  FinishedOutOrder: {
    text: '成品出库',
    placeholder: '搜索单号/商品/仓库',
    apart: true,
    halves: ['待出库管理', '已出库管理'],
    view: finishedRecords('out'),
  },
  FinishedInOrder: {
    text: '成品入库',
    placeholder: '搜索单号/商品/仓库',
    apart: true,
    halves: ['待入库管理', '已入库管理'],
    view: finishedRecords('in'),
  },
  FinishChecked: {
    text: '成品盘点',
    placeholder: '搜索单号/仓库/商品',
    noScan: true,
    apart: true,
    add: { route: 'AddFinishCheckedOrder', rights: goodsStoreOrderEdit, needsAll: true },
    view: { list: FinishChecked, filter: DocumentFilter, noFilter: noDocumentFilter },
  },
  FinishTransfer: {
    text: '成品调拨',
    placeholder: '搜索单号/仓库/商品',
    apart: true,
    add: { route: 'AddFinishTransferOrder', rights: goodsStoreTransferOrderEdit, needsAll: true },
    view: { list: FinishTransfer, filter: TransferFilter, noFilter: noTransferFilter },
  },
} satisfies Record<string, HubList>

/**
 * Grows with the entries above, so a new list needs no second declaration. `HUB_LISTS` then gives
 * the entries their common type, which allows optional fields such as `apart` to be read from any
 * of them.
 */
export type HubKey = keyof typeof lists

/** The lists that share one screen, in the order of its title menu. */
export const HUB_LISTS: Readonly<Record<HubKey, HubList>> = lists

/**
 * Looks at own keys only: with `in`, an inherited name such as 'toString' would pass as a list.
 */
export const isHubKey = (key: unknown): key is HubKey => typeof key === 'string' && Object.hasOwn(lists, key)

/** Those that can be chosen in the title. */
export const offeredLists = () =>
  (Object.keys(lists) as HubKey[])
    .map(key => ({ key, ...HUB_LISTS[key] }))
    .filter(({ apart, isOffered }) => !apart && (isOffered?.() ?? true))
