import { LENDING_KINDS } from '../design/testing'
import { FINANCE_KINDS } from '../finance/testing'
import { FINISHED_KINDS } from '../finished/testing'
import { FACTORY_KINDS } from '../material-docs/factoryTesting'
import { MATERIAL_KINDS } from '../material-docs/testing'
import { OUTSOURCE_KINDS } from '../outsource/testing'
import { PURCHASE_KINDS } from '../purchase/testing'
import { WAREHOUSE_KINDS } from '../warehouse-docs/testing'
import type { Line } from './lines'
import type { StoreRecords } from './StoreRecords'

export interface DocumentKind {
  /** Makes a document of these lines and gives its number. */
  submit: (lines: Line[]) => string
  revoke: (sn: string) => void
  /** Where its store records are, if it moves goods. */
  records?: StoreRecords
  /** What the number of the first line does to the debt to supplier 1 and to account 1. */
  money?: { owed?: number; held?: number }
}

/** What a test submits, posts, gives up and revokes at random. Every area adds the documents that it books. */
export const DOCUMENT_KINDS: DocumentKind[] = [
  ...FINANCE_KINDS,
  ...FINISHED_KINDS,
  ...FACTORY_KINDS,
  ...LENDING_KINDS,
  ...MATERIAL_KINDS,
  ...OUTSOURCE_KINDS,
  ...PURCHASE_KINDS,
  ...WAREHOUSE_KINDS,
]
