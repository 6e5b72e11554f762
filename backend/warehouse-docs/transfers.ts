import { SOURCE } from '@/areas/warehouse-docs'
import {
  deleteTransferDraft,
  getTransfer,
  getTransfers,
  revokeTransfer,
  saveTransferDraft,
  storeInTransfer,
  storeOutTransfer,
  submitTransfer,
  type TransferLineSave,
  type TransferQuery,
  type TransferRow,
  type TransferSave,
} from '@/areas/warehouse-docs/transfer/transfers.api'
import type { AttachmentRecord } from '@/common/attachments'
import { accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import type { Line } from '../books/lines'
import { transferState } from '../books/progress'
import { between, page, search } from '../collection'
import { staff } from '../organisation/staff'
import { refuse, serve } from '../serve'
import { storehouses } from '../warehouses/storehouses'
import { materialFacts } from './materialFacts'
import { numbersOf } from './records'

interface Transfer extends Document {
  outStorehouseId: number
  inStorehouseId: number
  businessTime: number
  remark: string
  lines: TransferLineSave[]
  attachmentList: AttachmentRecord[]
}

const transfers = new Documents<Transfer>('调拨单')

function save(state: number, { order, orderMaterialList: lines, attachmentList }: TransferSave) {
  if (order.outStorehouseId === order.inStorehouseId) refuse('请选择不同仓库！')
  const businessTime = Number(new Date(order.businessTime))
  return transfers.save('WLDB', state, { ...order, businessTime, lines, attachmentList })
}

export function submit(transfer: TransferSave) {
  const {
    ordersSn,
    outStorehouseId: from,
    inStorehouseId: into,
    lines,
    ...details
  } = save(SUBMITTED, transfer)
  const source = { businessSn: ordersSn, businessItem: SOURCE.TRANSFER, from, into }
  const moved = lines.map(({ materialSkuId: skuId, number }) => ({ skuId, number }))
  materialRecords.submit({ ...details, ...source, lines: moved })
  return ordersSn
}

export function revoke(sn: string) {
  transfers.mustBe(sn, SUBMITTED)
  materialRecords.revokeSource(sn)
  transfers.change(sn, { state: REVOKED })
}

const sum = (lines: Line[]) => accSum(lines.map(({ number }) => number))

function transferRow({ lines, ...transfer }: Transfer): TransferRow {
  const progress = materialRecords.progress(transfer.ordersSn)
  return {
    ...transfer,
    state: transfer.state === SUBMITTED ? transferState(progress) : transfer.state,
    outStorehouseName: storehouses.get(transfer.outStorehouseId).name,
    inStorehouseName: storehouses.get(transfer.inStorehouseId).name,
    sumNumber: accSum(lines.map(({ number }) => number)),
    sumWoutNumber: sum(progress.waitOut),
    sumWinNumber: sum(progress.waitIn),
    handler: staff.find(transfer.handlerId)?.name,
  }
}

/** What printing tells of it. */
export const transferFigures = (sn: string) => transferRow(transfers.bySn(sn))

function isWanted(query: TransferQuery) {
  const { state, stateList, remark = '', businessTimeBegin, businessTimeEnd } = query
  const exact = ['ordersSn', 'outStorehouseId', 'inStorehouseId', 'handlerId'] as const
  return (transfer: Transfer) => {
    const shown = transferRow(transfer).state
    return (
      exact.every(field => query[field] === undefined || query[field] === transfer[field]) &&
      (state === undefined || state === shown) &&
      (!stateList || stateList.includes(shown)) &&
      transfer.remark.includes(remark) &&
      between(transfer.businessTime, businessTimeBegin, businessTimeEnd)
    )
  }
}

serve(getTransfers, ({ body, query }) => {
  const found = transfers
    .all()
    .filter(isWanted(body))
    .toSorted((a, b) => b.businessTime - a.businessTime)
  const rows = found.map(transfer => {
    const names = transfer.lines.map(({ materialSkuId }) => materialFacts(materialSkuId).materialName)
    return { ...transferRow(transfer), names: names.join(' ') }
  })
  return page(
    search(rows, body.searchKey, 'ordersSn', 'outStorehouseName', 'inStorehouseName', 'names'),
    query,
  )
})

serve(getTransfer, ({ query: { ordersSn } }) => {
  const transfer = transfers.bySn(ordersSn)
  const { out, in: into } = materialRecords.progress(ordersSn)
  const [left, arrived] = [numbersOf(out), numbersOf(into)]
  const { outStorehouseId, inStorehouseId, createTime, updateTime, attachmentList } = transfer
  const lastHandler = staff.find(transfer.lastHandlerId)?.name
  return {
    order: { ...transferRow(transfer), outStorehouseId, inStorehouseId, createTime, updateTime, lastHandler },
    orderMaterialList: transfer.lines.map(line => {
      const { materialName, materialSn, materialImgUrl, colorName, specs } = materialFacts(line.materialSkuId)
      return {
        ...line,
        materialName,
        materialSn,
        imgUrl: materialImgUrl,
        colorName,
        materialSkuPropertyList: specs,
        outNumber: left.of(line.materialSkuId),
        inNumber: arrived.of(line.materialSkuId),
      }
    }),
    attachmentList,
  }
})

serve(saveTransferDraft, ({ body }) => ({ order: { ordersSn: save(DRAFT, body).ordersSn } }), {
  right: 'materialStoreTransferOrderDraft',
})
serve(submitTransfer, ({ body }) => ({ order: { ordersSn: submit(body) } }), {
  right: 'materialStoreTransferOrderSubmit',
})
serve(deleteTransferDraft, ({ query }) => transfers.delete(transfers.mustBe(query.ordersSn, DRAFT).id), {
  right: 'materialStoreTransferOrderDeleteDraft',
})
serve(revokeTransfer, ({ query }) => revoke(query.ordersSn), { right: 'materialStoreTransferOrderDestroy' })
serve(storeOutTransfer, ({ query }) => void materialRecords.post('out', query.ordersSn))
serve(storeInTransfer, ({ query }) => void materialRecords.post('in', query.ordersSn), {
  right: 'materialStoreInOrderSubmit',
})
