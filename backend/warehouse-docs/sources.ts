import type { OrderDeliveryInfo } from '@/areas/delivery'
import type { PurchasedMaterial } from '@/areas/warehouse-docs'

/** What store records show of the document behind them, beside what it has handed over. */
interface SourceFacts {
  /** Lines of a purchase: prices, and what was weighed and measured of fabrics. */
  purchased?: PurchasedMaterial[]
  /** The production order that it is for. */
  produceSn?: string
  deliveryInfo?: OrderDeliveryInfo
}

const describers = new Map<number, (businessSn: string) => SourceFacts>()

/** For the area of such documents: `describeSource(SOURCE.PURCHASE, sn => ({ purchased: … }))`. */
export const describeSource = (businessItem: number, describe: (businessSn: string) => SourceFacts) =>
  void describers.set(businessItem, describe)

export const sourceFacts = ({ businessItem, businessSn }: { businessItem: number; businessSn: string }) =>
  describers.get(businessItem)?.(businessSn) ?? {}
