import { ORDER_STATUS } from '@/common/states/productionStates'
import { navigate } from '@/navigation/router'
import type { ProduceOrder } from '../record/produceOrder'

/** A draft is opened to be completed, any other order to be read. */
export const openProduceOrder = ({ ordersSn, state }: Pick<ProduceOrder, 'ordersSn' | 'state'>) =>
  state === ORDER_STATUS.DRAFT
    ? navigate('addPro', { params: { ordersSn } })
    : navigate('productionDetail', { params: { ordersSn } })
