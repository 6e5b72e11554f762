import { accAdd, accSum } from '@/common/decimals'
import { Collection } from '../collection'
import { now, userId } from '../company'

/** What an entry takes from its moment, unless its document says otherwise. */
interface Signature {
  businessTime: number
  handlerId: number
  /** 1 for what was taken back and for the row that offsets it, which has the record type 1. */
  isRevoke: number
  recordType: number
}

export interface Entry extends Signature {
  id: number
  /** The number it was booked under; `report:12` where a record has none. */
  sn: string
}

const books: { revoke: (sn: string) => void }[] = []

/** Takes back in every book what was booked under the number. */
export function revoke(sn: string) {
  for (const book of books) book.revoke(sn)
}

/** What adds up: a figure is the sum of its entries, and each entry names the document that it comes from. */
export class Book<T extends Entry> extends Collection<T> {
  constructor(
    /** Amounts to offset where lists go on showing what was taken back; without any, the entries vanish. */
    private readonly amounts: (keyof T)[] = [],
  ) {
    super('记录')
    books.push(this)
  }

  add(entry: Omit<T, 'id' | keyof Signature> & Partial<Signature>) {
    const signature: Signature = { businessTime: now(), handlerId: userId(), isRevoke: 0, recordType: 0 }
    return this.insert(Object.assign(signature, entry) as unknown as T)
  }

  /** Quick by the first condition. */
  rows(where: Partial<T> = {}) {
    return this.where(where)
  }

  sum(field: keyof T, where?: Partial<T>) {
    return accSum(this.rows(where).map(row => row[field]))
  }

  /** The rows, each with what it left behind: `numberStored` of a stock, `companyBalance` of an account. */
  flow(field: keyof T, where?: Partial<T>) {
    let after = 0
    return this.rows(where).map(row => ({ ...row, after: (after = accAdd(after, Number(row[field]))) }))
  }

  revoke(sn: string) {
    const standing = this.rows({ sn, isRevoke: 0 } as Partial<T>)
    for (const row of standing) {
      if (!this.amounts.length) {
        this.delete(row.id)
        continue
      }
      const offset = Object.fromEntries(this.amounts.map(field => [field, 0 - Number(row[field])]))
      this.update(row.id, { isRevoke: 1 } as Partial<T>)
      this.add({ ...row, ...offset, businessTime: now(), handlerId: userId(), isRevoke: 1, recordType: 1 })
    }
  }
}
