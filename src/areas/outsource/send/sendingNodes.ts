import { REPORT_TYPE, type OrderNode } from '@/areas/nodes'
import { accSum } from '@/common/decimals'
import type { TableColumn } from '@/kit/table/types'

const countsPieces = ({ reportType }: OrderNode) =>
  reportType === REPORT_TYPE.WHOLE || reportType === REPORT_TYPE.BY_SKU

/** The nodes, each with how the nearest one before it that counts pieces does so. */
export const withNodesBefore = (nodes: readonly OrderNode[]): OrderNode[] =>
  nodes.map((node, index) => ({
    ...node,
    lastNodeReportType: nodes.slice(0, index).findLast(countsPieces)?.reportType,
  }))

/** The node whose finished pieces can be sent on to the first of the chosen ones. */
export const nodeBefore = (nodes: readonly OrderNode[], [first]: readonly OrderNode[]) =>
  nodes
    .slice(
      0,
      Math.max(
        0,
        nodes.findIndex(({ id }) => id === first?.id),
      ),
    )
    .findLast(countsPieces)

export const mayCountWhole = (chosen: readonly OrderNode[]) =>
  chosen.every(({ reportType }) => reportType !== REPORT_TYPE.BY_SKU)

const sums = (lines: NonNullable<OrderNode['outwardOrderDtList']>) => [
  accSum(lines.map(({ sumNumber }) => sumNumber)),
  accSum(lines.map(({ sumRecoverNumber }) => sumRecoverNumber)),
]

/** What factories have got of a SKU and given back, and what the node before has finished of it. */
export function skuFigures(node: OrderNode | undefined, skuId: number): Record<string, number | string> {
  if (!node) return {}
  const lines = (node.outwardOrderDtList ?? []).filter(line => line.skuId === skuId)
  const reported = node.lastSkuNodeReportList?.find(line => line.skuId === skuId)?.number ?? 0
  const figures: Record<string, number | string> = {
    lastNodeReportNumber: node.lastNodeReportType === REPORT_TYPE.BY_SKU ? reported : '-',
  }
  if (!lines.length) return figures
  for (const id of new Set(lines.map(({ supplierId }) => supplierId))) {
    const [sent = 0, back = 0] = sums(lines.filter(({ supplierId }) => supplierId === id))
    Object.assign(figures, { [`outward_${id}`]: sent, [`recover_${id}`]: back })
  }
  const [outward_total = 0, recover_total = 0] = sums(lines)
  return { ...figures, outward_total, recover_total }
}

const group = (id: number | 'total', title = ''): TableColumn => ({
  field: `factory_${id}`,
  title,
  align: 'center',
  children: [
    { field: `outward_${id}`, title: '外发', align: 'right' },
    { field: `recover_${id}`, title: '回收', align: 'right' },
  ],
})

/** Two columns for each factory that has got something of the node, and two for all of them. */
export function factoryColumns(node: OrderNode | undefined): TableColumn[] {
  const names = new Map<number, string | undefined>()
  for (const { supplierId, supplierName } of node?.outwardOrderDtList ?? [])
    if (supplierId && !names.has(supplierId)) names.set(supplierId, supplierName)
  const groups = Array.from(names, ([id, name]) => group(id, name))
  return groups.length ? [...groups, group('total', '合计')] : []
}
