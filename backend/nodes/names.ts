/*
 * Offers each name once that a node of any order bears, by way of a Set.
 */
import { queryWorkProcessNames } from '@/areas/nodes/record/nodeNames.api'
import { orderNodes } from '../production/orders'
import { serve } from '../serve'

serve(queryWorkProcessNames, () => [...new Set(orderNodes.all().map(node => node.workProcessName))])
