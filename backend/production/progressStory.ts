import { scene } from '../story'
import { nodesOf, orderNodes } from './orders'

/** Its cloth is dear: nobody may do more than there is. */
scene(-18, 'zhoumin', () => {
  for (const { id } of nodesOf('SC260313')) orderNodes.update(id, { excessLimit: 0, excessHandle: 'ban' })
})
