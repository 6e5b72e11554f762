/*
 * Serves the four lists of store records, pending and posted for either direction. Each takes the
 * same path: filter the records, sort them, turn them into rows, search the text of the rows and
 * cut out a page.
 */
import {
  getStoreInList,
  getStoreOutList,
  getStoreWinList,
  getStoreWoutList,
  type StoreRecordQuery,
  type StoreRecordRow,
} from '@/areas/warehouse-docs'
import { SUM_FIELDS } from '@/areas/warehouse-docs/records/storeRecordKinds'
import { accSum } from '@/common/decimals'
import { materialRecords } from '../books/books'
import { counted } from '../books/lines'
import type { PendingRecord, StoreRecord } from '../books/StoreRecords'
import { between, fits, newestFirst, page, search } from '../collection'
import { materials, materialSkus } from '../material/materials'
import { serve } from '../serve'
import { recordOrder } from './records'

/**
 * Materials and orders of a pending record come from what was asked, so they stay visible after a
 * part has arrived. The sums come from its lines, which hold what is still open. A posted record
 * has only its lines, and they serve for both.
 */
function recordRow(record: StoreRecord | PendingRecord): StoreRecordRow & { words: string } {
  const asked = 'asked' in record ? record.asked : record.lines
  const materialIds = new Set(asked.map(({ skuId }) => materialSkus.find(skuId)?.materialId))
  const ofRecord = [...materialIds].flatMap(id => materials.find(id) ?? [])
  const orderSns = [...new Set(asked.flatMap(({ produceOrdersSn }) => produceOrdersSn ?? []))]
  // Pending and posted rows name their sums differently on each side. The pair holds the field
  // names for the base and the purchase unit, used as computed keys below.
  const [base, purchase] = SUM_FIELDS[record.side]['asked' in record ? 0 : 1]
  const { supplierName = '', ordersSn, businessSn, ...order } = recordOrder(record)
  return {
    ...order,
    ordersSn,
    businessSn,
    supplierName,
    materials: ofRecord.map(({ name: materialName, sn: materialSn }) => ({ materialName, materialSn })),
    purchaseProduceOrders: orderSns.map(produceOrdersSn => ({ produceOrdersSn })),
    [base]: accSum(record.lines.map(({ number }) => number)),
    [purchase]: accSum(record.lines.map(counted)),
    words: [
      ordersSn,
      businessSn,
      supplierName,
      ...orderSns,
      ...ofRecord.flatMap(({ name, sn }) => [name, sn]),
    ].join(' '),
  }
}

function listed(records: (StoreRecord | PendingRecord)[], query: StoreRecordQuery) {
  const { stateSet, searchKey, remark = '', businessTimeBegin, businessTimeEnd } = query
  const found = records.filter(
    record =>
      fits(record, query, 'state', 'supplierId', 'storehouseId', 'handlerId') &&
      (!stateSet || stateSet.includes(record.state)) &&
      (record.remark ?? '').includes(remark) &&
      between(record.businessTime, businessTimeBegin, businessTimeEnd),
  )
  const rows = found.toSorted(newestFirst).map(recordRow)
  // The text search has to come last, as the words it looks through are put together by recordRow:
  // numbers, supplier, orders and materials.
  return search(rows, searchKey, 'words')
}

serve(getStoreWinList, ({ body, query }) => page(listed(materialRecords.list('in').pending, body), query))
serve(getStoreInList, ({ body, query }) => page(listed(materialRecords.list('in').posted, body), query))
serve(getStoreWoutList, ({ body, query }) => page(listed(materialRecords.list('out').pending, body), query))
serve(getStoreOutList, ({ body, query }) => page(listed(materialRecords.list('out').posted, body), query))
