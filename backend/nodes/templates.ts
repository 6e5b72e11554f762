/*
 * Stores node templates and serves their list, details and editing. A template and its nodes lie
 * in two collections, tied by templateId, so saving and deleting have to reach both. Requests
 * carry the nodes inside the template; keep stores them on their own, and the detail query puts
 * both together again.
 */
import {
  deleteNodeTemplate,
  getNodeTemplate,
  insertNodeTemplate,
  queryNodeTemplateList,
  updateNodeTemplate,
  type NodeTemplateBody,
} from '@/areas/nodes/templates/templates.api'
import type { NodeTemplate, WorkProcessNode } from '@/areas/nodes/record/workProcessNode'
import { Collection, page, search } from '../collection'
import { styleNodes } from '../goods/nodes'
import { serve } from '../serve'
import { scene } from '../story'
import { fromBody, inOrder, keepNodes, shownNodes } from './lists'

interface StoredNode extends WorkProcessNode {
  id: number
  templateId: number
}

const templates = new Collection<Omit<NodeTemplate, 'workProcessVOList'>>('节点模板')
export const templateNodes = new Collection<StoredNode>('生产节点')

const right = 'workProcessTemplateEdit'

function keep(templateId: number, { workProcessVOList }: NodeTemplateBody) {
  // A request holds the node's name in name, the store in workProcessName; the detail query turns
  // it back.
  const list = workProcessVOList.map(({ name: workProcessName, ...node }) => ({ ...node, workProcessName }))
  keepNodes(templateNodes, { templateId }, fromBody(list))
}

serve(queryNodeTemplateList, ({ body, query }) => page(search(templates.all(), body.name, 'name'), query))
serve(getNodeTemplate, ({ body, session }) => {
  const template = templates.get(body.id)
  const nodes = shownNodes(inOrder(templateNodes.where({ templateId: template.id })), session)
  return {
    ...template,
    workProcessVOList: nodes.map(({ workProcessName: name, ...node }) => ({ ...node, name })),
  }
})
serve(
  insertNodeTemplate,
  ({ body }) => {
    // The node list is taken out, so that it isn't stored a second time with the template.
    const { workProcessVOList: _nodes, ...fields } = body
    templates.refuseTwin('name', fields.name, '模板')
    // The nodes need the id that the insert has given.
    keep(templates.insert(fields).id, body)
  },
  { right },
)
serve(
  updateNodeTemplate,
  ({ body }) => {
    const { workProcessVOList: _nodes, deleteWorkProcessIds = [], ...fields } = body
    // The template's own id goes along, as it would otherwise count as its own twin when the name
    // stays.
    templates.refuseTwin('name', fields.name, '模板', fields.id)
    templates.update(fields.id, fields)
    for (const id of deleteWorkProcessIds) templateNodes.delete(id)
    keep(fields.id, body)
  },
  { right },
)
serve(
  deleteNodeTemplate,
  ({ body }) => {
    // Nodes of a deleted template would stay behind without an owner.
    for (const { id } of templateNodes.where({ templateId: body.id })) templateNodes.delete(id)
    templates.delete(body.id)
  },
  { right },
)

/** As the technician has noted them from these styles. */
const noted: [name: string, goodsId: number][] = [
  ['针织上衣标准工序', 1],
  ['衬衫标准工序', 3],
  ['裤装标准工序', 24],
]
for (const [index, [name, goodsId]] of noted.entries())
  scene(-60, 'owner', () => {
    // Just the first template, at index 0, becomes the default.
    const { id } = templates.insert({ name, isDefault: index === 0 ? 1 : 0, remark: '' })
    keepNodes(templateNodes, { templateId: id }, inOrder(styleNodes.where({ goodsId })))
  })
