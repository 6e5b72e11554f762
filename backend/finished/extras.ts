import { Collection } from '../collection'

/** What becomes of a posted record apart from its goods. */
interface Extra {
  id: number
  /** Of the record. */
  sn: string
  /** Whether the client has paid. */
  paymentState?: number
  paymentTime?: number
  /** The order by which its defects went back to the factory. */
  reworkOrderSn?: string
}

const extras = new Collection<Extra>('成品出入库单')

export const extraOf = (sn: string) => extras.where({ sn })[0]

/** These defects were found as they came in: the factory is not paid for them yet. */
export const isFromStoreIn = (reworkOrderSn: string) => extras.where({ reworkOrderSn }).length > 0

export function noteExtra(sn: string, extra: Omit<Extra, 'id' | 'sn'>) {
  const known = extraOf(sn)
  if (known) extras.update(known.id, extra)
  else extras.insert({ sn, ...extra })
}
