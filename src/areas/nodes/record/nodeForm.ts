import { showFailToast } from 'vant'
import { RequestError } from '@/api/client'
import { parseJson } from '@/common/requests/parseJson'
import { isObject } from '@/common/values'
import { useUserStore } from '@/store/user'
import { getWorkProcessPrice, type NodeModel } from './nodes.api'
import { notifierText } from './people'
import {
  NODE_CORE,
  PERSON_TYPE,
  type ExcessBasis,
  type NodeLeader,
  type NodePerson,
  type WorkProcessNode,
  type WorkProcessNodeBody,
} from './workProcessNode'

/** What a list of nodes belongs to. */
export type NodeSource = 'goods' | 'order' | 'template'

const MODELS: Record<NodeSource, NodeModel> = {
  goods: 'goods',
  order: 'produceOrder',
  template: 'workTemplate',
}

/** A node while it is edited. */
export interface NodeForm extends Omit<
  WorkProcessNode,
  'price' | 'excessLimit' | 'excessWorkProcessId' | 'excessWorkProcessName'
> {
  /** Tells it from others that are not saved either. */
  key: number
  /** Absent while it is hidden from the user. */
  price?: number | ''
  excessType: ExcessBasis
  excessLimit: number | ''
  excessHandle: 'toast' | 'ban'
  /** The node that it is measured by; without a key until one of that name stands above it. */
  appointed?: { key?: number; name: string }
  leaders: NodeLeader[]
  auditors: NodePerson[]
  notifier: NodePerson[]
}

let lastKey = 0

function readNode(node: WorkProcessNode): NodeForm {
  const { excessWorkProcessName: name } = node
  return {
    key: ++lastKey,
    id: node.id,
    workProcessName: node.workProcessName,
    price: node.price ?? undefined,
    reportType: node.reportType,
    core: node.core,
    isShowStatistics: node.isShowStatistics ?? 0,
    workTicketState: node.workTicketState ?? 0,
    excessType: node.excessType || 'cutBedNumber',
    excessLimit: node.excessLimit ?? '',
    excessHandle: node.excessHandle || 'toast',
    appointed: name ? { name } : undefined,
    leaders: node.leaders ?? [],
    isReportAudit: node.isReportAudit ?? 0,
    auditChannelBinary: node.auditChannelBinary,
    auditors: node.auditors ?? [],
    isFinishNotify: node.isFinishNotify ?? 0,
    notifier: node.notifier ?? [],
    isOutward: node.isOutward ?? 0,
    isOutwardMaterial: node.isOutwardMaterial ?? 0,
    materialUnitId: node.materialUnitId,
    materialUnitName: node.materialUnitName,
    isRecoverMaterial: node.isRecoverMaterial ?? 0,
    isOutwardGoods: node.isOutwardGoods ?? 0,
    pricePattern: node.pricePattern ?? 1,
    isHidePrice: node.isHidePrice ?? 0,
  }
}

export function readNodes(stored: readonly WorkProcessNode[]): NodeForm[] {
  const nodes = stored.map(readNode)
  const byId = new Map(nodes.map(node => [node.id, node]))
  for (const [index, { excessWorkProcessId: id, excessWorkProcessName = '' }] of stored.entries()) {
    if (!id) continue
    // One that is not in the list has a key that no node has.
    const { key = 0, workProcessName: name = excessWorkProcessName } = byId.get(id) ?? {}
    Object.assign(nodes[index] ?? {}, { appointed: { key, name } })
  }
  return nodes
}

/** What a company wants for new nodes; one that never set it is strict. */
function excessDefaults(isFirst: boolean): Partial<WorkProcessNode> {
  const config = useUserStore().sysConfigMap
  const basis = { excessType: 'cutBedNumber' } as const
  if (!Object.hasOwn(config, 'nodeExcessReportDefaultSwitch'))
    return { ...basis, excessLimit: 0, excessHandle: 'ban' }
  const rule = parseJson(config.nodeExcessReportDefaultValue)
  if (!Number(config.nodeExcessReportDefaultSwitch) || !isObject(rule)) return basis
  const isBeforeAll = isFirst && 'excessType' in rule && rule.excessType === 'lastWorkProcessNumber'
  return { ...basis, ...rule, ...(isBeforeAll && basis) }
}

export const newNode = (source: NodeSource, isFirst: boolean): NodeForm => ({
  ...readNode({
    workProcessName: '',
    reportType: 0,
    core: NODE_CORE.NONE,
    auditChannelBinary: '111',
    auditors: [{ type: PERSON_TYPE.FOLLOWER }],
    ...excessDefaults(isFirst),
  }),
  price: source === 'goods' ? '' : 0,
})

/** Fetches the prices that the server has kept back; who may not see them does not get to see them by that. */
export async function loadHiddenPrices(nodes: readonly NodeForm[], source: NodeSource) {
  const missing = nodes.filter(({ id, price }) => id !== undefined && price === undefined)
  if (missing.length === 0) return
  const workProcessIds = missing.map(({ id }) => String(id))
  const { data } = await getWorkProcessPrice({ body: { workProcessIds, modelName: MODELS[source] } })
  const prices = new Map(data.map(({ id, price }) => [String(id), price]))
  // Without its price a hidden node would be saved at 0. Elsewhere nobody has set one yet.
  const seesAll = useUserStore().permissions.includes('workProcessAllowLook')
  if (!seesAll && missing.some(({ id, isHidePrice }) => isHidePrice && !prices.has(String(id)))) {
    const message = '工价加载失败，请重试'
    showFailToast(message)
    throw new RequestError(message)
  }
  for (const node of missing) node.price = prices.get(String(node.id)) ?? ''
}

/** The nodes as they are sent, once their hidden prices are there. */
export function nodesBody(nodes: readonly NodeForm[], firstPlace = 0): WorkProcessNodeBody[] {
  const byKey = new Map(nodes.map(node => [node.key, node]))
  return nodes.map(({ key: _key, appointed, leaders, materialUnitName: _name, ...node }, index) => {
    const measure = node.excessType === 'appointWorkProcess' ? appointed : undefined
    const measured = byKey.get(measure?.key ?? 0)
    return {
      ...node,
      showOrder: index + firstPlace,
      price: node.price === '' ? 0 : node.price,
      excessLimit: node.excessLimit === '' ? undefined : node.excessLimit,
      excessWorkProcessId: measured?.id,
      excessWorkProcessName: measured?.workProcessName ?? measure?.name,
      leaderIds: leaders.map(({ leaderId }) => leaderId),
      auditors: node.auditors.map(({ type, leaderId }) => ({ type, leaderId })),
      notifierNames: notifierText(node.notifier),
      materialUnitId: node.materialUnitId || '',
    }
  })
}
