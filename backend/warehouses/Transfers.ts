/*
 * Keeps transfer documents between two warehouses and hands the submitted ones to the stock
 * records. The document holds only what was asked for; how far the goods have come is read from
 * the records each time a row or detail is built. A transfer is therefore never updated when goods
 * leave or arrive. The line type is generic, so lines may carry more fields than the SKU and
 * number that the records need.
 */
import type { SavedTransfer, TransferHeadSave, TransferQuery } from '@/areas/warehouse-docs'
import type { Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import { Documents, DRAFT, REVOKED, SUBMITTED, type Document } from '../books/Documents'
import { countsOf, sumOf, type Line } from '../books/lines'
import { transferState } from '../books/progress'
import type { StoreRecords } from '../books/StoreRecords'
import { between, fits, newestFirst, page, search } from '../collection'
import { staffName } from '../organisation/staff'
import { refuse } from '../serve'
import { storehouses } from './storehouses'

interface Transfer<Moved extends Line> extends Document {
  outStorehouseId: number
  inStorehouseId: number
  /**
   * A number of milliseconds, converted in keep, so that it can be compared with the bounds of a
   * query.
   */
  businessTime: number
  remark: string
  lines: Moved[]
  attachmentList: AttachmentRecord[]
}

/** As records of both materials and finished goods call it. */
const TRANSFER = 2

/** What goes from one warehouse to another. */
export class Transfers<Moved extends Line> extends Documents<Transfer<Moved>> {
  constructor(
    private readonly prefix: string,
    private readonly records: StoreRecords,
    /** By which a transfer is found, too. */
    private readonly skuName: (skuId: number) => string,
  ) {
    super('调拨单')
  }

  /**
   * The shared path of drafts and submitted transfers. The warehouses are compared before saving,
   * so even a draft cannot name the same one twice.
   */
  private keep(state: number, order: TransferHeadSave, lines: Moved[], attachmentList: AttachmentRecord[]) {
    if (order.outStorehouseId === order.inStorehouseId) refuse('请选择不同仓库！')
    const businessTime = Number(new Date(order.businessTime))
    return this.save(this.prefix, state, { ...order, businessTime, lines, attachmentList })
  }
  saveDraft(...transfer: [TransferHeadSave, Moved[], AttachmentRecord[]]) {
    return { order: { ordersSn: this.keep(DRAFT, ...transfer).ordersSn } }
  }
  submit(...transfer: [TransferHeadSave, Moved[], AttachmentRecord[]]) {
    // Saved first, because the records need the document number as businessSn to link their
    // movements to this transfer.
    const kept = this.keep(SUBMITTED, ...transfer)
    const { ordersSn: businessSn, outStorehouseId: from, inStorehouseId: into, businessTime, remark } = kept
    // Only the SKU and number go to the records; extra fields of the lines stay with the document.
    const lines = kept.lines.map(({ skuId, number }) => ({ skuId, number }))
    this.records.submit({ businessSn, businessItem: TRANSFER, from, into, lines, businessTime, remark })
    return businessSn
  }
  revokeTransfer(sn: string) {
    // Only a submitted transfer has movements to take back. The state changes last, so if the
    // records refuse, the transfer remains submitted.
    this.mustBe(sn, SUBMITTED)
    this.records.revokeSource(sn)
    this.change(sn, { state: REVOKED })
  }

  /**
   * The stored state is shown as it is for drafts and revoked transfers. A submitted one shows a
   * state worked out from its progress instead. The sums of waitOut and waitIn are what has still
   * to leave and to arrive, while sumNumber is the whole amount asked for.
   */
  row({ lines, ...transfer }: Transfer<Moved>) {
    const progress = this.records.progress(transfer.ordersSn)
    return {
      ...transfer,
      state: transfer.state === SUBMITTED ? transferState(progress) : transfer.state,
      outStorehouseName: storehouses.get(transfer.outStorehouseId).name,
      inStorehouseName: storehouses.get(transfer.inStorehouseId).name,
      sumNumber: sumOf(lines),
      sumWoutNumber: sumOf(progress.waitOut),
      sumWinNumber: sumOf(progress.waitIn),
      handler: staffName(transfer.handlerId),
    }
  }

  /**
   * Filters on stored fields run first, but the state can be compared only after row has derived
   * it. The names of all SKUs are joined into one text so that the search key can match them, and
   * paging comes last, so that it counts just the rows that were found.
   */
  list(query: TransferQuery, paging: Paging) {
    const { state, stateList, remark = '', businessTimeBegin, businessTimeEnd } = query
    const found = this.all()
      .filter(
        transfer =>
          fits(transfer, query, 'ordersSn', 'outStorehouseId', 'inStorehouseId', 'handlerId') &&
          transfer.remark.includes(remark) &&
          between(transfer.businessTime, businessTimeBegin, businessTimeEnd),
      )
      .toSorted(newestFirst)
      .map(transfer => ({
        ...this.row(transfer),
        names: transfer.lines.map(({ skuId }) => this.skuName(skuId)).join(' '),
      }))
      .filter(row => (state === undefined || state === row.state) && (stateList?.includes(row.state) ?? true))
    const fields = ['ordersSn', 'outStorehouseName', 'inStorehouseName', 'names'] as const
    return page(search(found, query.searchKey, ...fields), paging)
  }

  /** With what has left and arrived so far, by SKU. */
  detail(sn: string) {
    const transfer = this.bySn(sn)
    // Here out and in are what has already moved, whereas row uses the parts of the same progress
    // that are still waiting.
    const { out, in: into } = this.records.progress(sn)
    const order: SavedTransfer = { ...this.row(transfer), lastHandler: staffName(transfer.lastHandlerId) }
    const { lines, attachmentList } = transfer
    return { order, lines, left: countsOf(out), arrived: countsOf(into), attachmentList }
  }
}
