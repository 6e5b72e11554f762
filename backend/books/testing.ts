import { LENDING_KINDS } from '../design/testing'
import { FINANCE_KINDS } from '../finance/testing'
import { FINISHED_KINDS } from '../finished/testing'
import { FACTORY_KINDS } from '../material-docs/factoryTesting'
import { MATERIAL_KINDS } from '../material-docs/testing'
import { OUTSOURCE_KINDS } from '../outsource/testing'
import { WAREHOUSE_KINDS } from '../warehouse-docs/testing'
import { materialRecords } from './books'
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
  adapt = (lines: Line[]) => lines,
): DocumentKind {
  return {
    records,
    submit(lines) {
      const businessSn = nextSn(prefix)
      records.submit({ ...source, businessSn, lines: adapt(lines) })
      return businessSn
    },
    revoke: sn => records.revokeSource(sn),
  }
}

const inPurchaseUnit = (lines: Line[]) => lines.map(line => ({ ...line, purchaseNumber: line.number / 4 }))

/** What a test submits, posts, gives up and revokes at random. Every area adds the documents that it books. */
export const DOCUMENT_KINDS: DocumentKind[] = [
  moving(materialRecords, 'WLCG', { businessItem: 1, into: 1 }, inPurchaseUnit),
  moving(materialRecords, 'WLCGTH', { businessItem: 5, from: 1 }, inPurchaseUnit),
  ...FINANCE_KINDS,
  ...FINISHED_KINDS,
  ...FACTORY_KINDS,
  ...LENDING_KINDS,
  ...MATERIAL_KINDS,
  ...OUTSOURCE_KINDS,
  ...WAREHOUSE_KINDS,
]
