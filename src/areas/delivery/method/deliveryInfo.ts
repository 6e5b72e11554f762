type Code = number | null

/** Who gets a delivery, and where. */
export interface Recipient {
  contactName?: string
  contactPhone?: string
  /** Division codes; names come with what the server returns. */
  recipientProvincesId?: Code
  recipientCityId?: Code
  recipientCountyId?: Code
  recipientProvincesName?: string
  recipientCityName?: string
  recipientCountyName?: string
  /** Street and house. */
  toPoint?: string
}

/** 1 fetched by whoever gets it, 2 by a forwarder, 3 on an electronic waybill, 4 to a fixed point, 5 by car. */
export type DeliveryType = 1 | 2 | 3 | 4 | 5

/** How something travels; each way of sending has some of the fields. */
export interface OrderDeliveryInfo extends Recipient {
  deliveryType?: DeliveryType
  /** All of it in one line, for documents to show. */
  completeInfo?: string
  deliveryLogisticsId?: number
  deliveryLogisticsName?: string
  deliveryNetId?: number
  deliveryNetName?: string
  deliveryNetPhone?: string
  /** Of the waybill. */
  deliverySn?: string
  /** About the freight. */
  chargeDesc?: string
  /** The place to deliver to, in words. */
  fixedPoint?: string
  /** Where the car starts. */
  beginPoint?: string
  carNumber?: string
  driverName?: string
  driverPhone?: string
}
