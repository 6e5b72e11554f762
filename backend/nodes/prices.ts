/*
 * Looks up the prices of single nodes by id, in the list that the request names: those of styles,
 * of orders or of templates.
 */
import { getWorkProcessPrice } from '@/areas/nodes/record/nodes.api'
import { styleNodes } from '../goods/nodes'
import { orderNodes } from '../production/orders'
import { serve } from '../serve'
import { templateNodes } from './templates'

const nodes = { goods: styleNodes, produceOrder: orderNodes, workTemplate: templateNodes }

serve(getWorkProcessPrice, ({ body: { workProcessIds, modelName } }) =>
  workProcessIds.flatMap(id => {
    const { price } = nodes[modelName].get(Number(id))
    // A node without a price is left out of the answer, while a price of 0 is given.
    return price === undefined ? [] : { id: Number(id), price }
  }),
)
