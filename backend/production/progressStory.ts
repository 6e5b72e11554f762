import { NODE_CORE } from '@/areas/nodes/record/workProcessNode'
import { REPORT_WAY } from '@/areas/nodes/report/progressReport'
import { staff } from '../organisation/staff'
import { scene } from '../story'
import { NODE_FINISHED, nodesOf, orderNodes, orders, type OrderNode } from './orders'
import { reportProgress, setNodeState } from './reports'

type Stage = 'cut' | 'sewn' | 'packed'

/** Who works there, the first enters it. */
const TEAMS: Record<Stage, string[]> = {
  cut: ['zhaoguodong'],
  sewn: ['luohuizhen', 'dengyulian', 'zengfengjiao', 'pengyan'],
  packed: ['weijinhua'],
}

const workshop = (nodes: readonly OrderNode[]) => nodes.findIndex(({ core }) => core === NODE_CORE.WORKSHOP)
const stages: Record<Stage, (nodes: OrderNode[]) => OrderNode[]> = {
  cut: nodes => nodes.filter(({ core }) => core === NODE_CORE.CUTTING),
  sewn: nodes => nodes.slice(1, workshop(nodes) + 1),
  packed: nodes => nodes.slice(workshop(nodes) + 1),
}

/** So many pieces of each SKU went through a stage; whoever does not belong to us earns nothing here. */
function done(day: number, ordersSn: string, stage: Stage, number: number, isPaid = true) {
  const [first = ''] = TEAMS[stage]
  scene(day, first, () => {
    const lines = orders.bySn(ordersSn).content.orderGoodsList
    const team = staff.all().filter(({ loginName }) => TEAMS[stage].includes(loginName))
    for (const [index, { id: workProcessId }] of stages[stage](nodesOf(ordersSn)).entries()) {
      const worker = team[index % team.length]
      reportProgress({
        ordersSn,
        workProcessId,
        type: REPORT_WAY.BY_HAND,
        lines: lines.map(({ skuId }) => ({ skuId, number })),
        workers: worker && isPaid ? [{ businessUid: worker.id, number: number * lines.length }] : [],
        continueReport: true,
      })
      if (lines.every(line => line.number <= number)) setNodeState(workProcessId, NODE_FINISHED)
    }
  })
}

/** Its cloth is dear: nobody may do more than there is. */
scene(-18, 'zhoumin', () => {
  for (const { id } of nodesOf('SC260313')) orderNodes.update(id, { excessLimit: 0, excessHandle: 'ban' })
})

done(-70, 'SC260304', 'cut', 50)
done(-58, 'SC260304', 'sewn', 50)
done(-50, 'SC260304', 'packed', 50)
done(-40, 'SC260306', 'cut', 50)
done(-24, 'SC260306', 'sewn', 40)
done(-15, 'SC260306', 'packed', 30)
done(-30, 'SC260315', 'cut', 100)
done(-30, 'SC260308', 'cut', 100)
done(-12, 'SC260308', 'sewn', 50)
done(-25, 'SC260311', 'cut', 160)
done(-12, 'SC260311', 'sewn', 120)
done(-6, 'SC260311', 'packed', 80)
done(-22, 'SC260305', 'cut', 40, false)
done(-10, 'SC260313', 'cut', 40)
done(-9, 'SC260322', 'cut', 80)
done(-4, 'SC260322', 'sewn', 40)
