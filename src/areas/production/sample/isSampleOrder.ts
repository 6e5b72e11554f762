import type { ProduceOrderRecord } from '../record/produceOrderRecord'

/** The company's own kind of order for pre-production samples goes by its name. */
export const isSampleOrder = ({ order }: ProduceOrderRecord) => order.orderTypeName === '产前样'
