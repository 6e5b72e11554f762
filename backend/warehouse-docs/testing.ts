/*
 * Describes transfers and stock checks in one common shape, so that the same tests can submit and
 * revoke either from plain lines. Both submit functions return the number that their revoke needs.
 */
import { materialRecords } from '../books/books'
import type { DocumentKind } from '../books/testing'
import { materialChecks } from '../material/stockChecks'
import { revoke, submit } from './transfers'

const counted = { storehouseId: 1 }
const order = { outStorehouseId: 1, inStorehouseId: 3, businessTime: new Date(0), remark: '' }

export const WAREHOUSE_KINDS: DocumentKind[] = [
  {
    records: materialRecords,
    // A materialId of 0 does no harm here, since Transfers hands only skuId and number on to the
    // stock records.
    submit: lines =>
      submit({
        order,
        orderMaterialList: lines.map(({ skuId, number }) => ({
          materialId: 0,
          materialSkuId: skuId,
          number,
        })),
        attachmentList: [],
      }),
    revoke,
  },
  {
    // Writing makes a draft and returns its number; submitting then posts the counts.
    submit(lines) {
      const sn = materialChecks.write(counted, lines)
      materialChecks.submit(sn, counted)
      return sn
    },
    revoke: sn => materialChecks.revoke(sn),
  },
]
