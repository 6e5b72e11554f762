import { getWorkProcessPrice } from '@/areas/nodes/record/nodes.api'
import { styleNodes } from '../goods/nodes'
import { serve } from '../serve'

serve(getWorkProcessPrice, ({ body }) =>
  body.workProcessIds.flatMap(id => {
    const { price } = styleNodes.get(Number(id))
    return price === undefined ? [] : { id: Number(id), price }
  }),
)
