import { Tally } from '../books/lines'

/** The purchase takes effect: the supplier has to send it. */
export const awaitDelivery = (_purchaseSn: string) => {}

export const pendingDeliverySn = (_purchaseSn: string): string | undefined => undefined

/** What he has sent, by SKU, in base units. */
export const sentOf = (_purchaseSn: string) => new Tally<number>()
