import { FINANCE_KINDS } from '../finance/testing'
import { FACTORY_KINDS } from '../material-docs/factoryTesting'
import { MATERIAL_KINDS } from '../material-docs/testing'
import { PURCHASE_KINDS } from '../purchase/testing'
import { WAREHOUSE_KINDS } from '../warehouse-docs/testing'
import { goodsRecords } from './books'
import { nextSn } from './Documents'
import type { Line } from './lines'
import type { Source, StoreRecords } from './StoreRecords'

export interface DocumentKind {
  /** Makes a document of these lines and gives its number. */
  submit: (lines: Line[]) => string
  revoke: (sn: string) => void
  /** Where its store records are, if it moves goods. */
  records?: StoreRecords
  /** What the number of the first line does to the debt to supplier 1 and to account 1. */
  money?: { owed?: number; held?: number }
}

function moving(
  records: StoreRecords,
  prefix: string,
  source: Omit<Source, 'businessSn' | 'lines'>,
): DocumentKind {
  return {
    records,
    submit(lines) {
      const businessSn = nextSn(prefix)
      records.submit({ ...source, businessSn, lines })
      return businessSn
    },
    revoke: sn => records.revokeSource(sn),
  }
}

/** What a test submits, posts, gives up and revokes at random. Every area adds the documents that it books. */
export const DOCUMENT_KINDS: DocumentKind[] = [
  moving(goodsRecords, 'SCRK', { businessItem: 1, into: 2 }),
  moving(goodsRecords, 'CPDB', { businessItem: 2, from: 2, into: 6 }),
  ...FINANCE_KINDS,
  ...FACTORY_KINDS,
  ...MATERIAL_KINDS,
  ...PURCHASE_KINDS,
  ...WAREHOUSE_KINDS,
]
