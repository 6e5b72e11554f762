import { showFailToast, showToast } from 'vant'
import { reactive, ref } from 'vue'
import type { AttachmentRecord } from '@/common/attachments'
import type { PermissionKey } from '@/common/permissions'
import { useAction } from '@/kit/useAction'
import { askInRed } from '@/platform/dialogs'
import { loadHiddenPrices, newNode, type NodeForm, type NodeSource } from '../record/nodeForm'
import { newNodesOf } from '../templates/templateNodes'
import { getNodeTemplate } from '../templates/templates.api'
import { releaseFirst, updateAppointments } from './nodeRules'

/** Whoever may save the list; that of a style is shown readonly to others. */
const EDIT_RIGHTS: Partial<Record<NodeSource, PermissionKey>> = {
  order: 'produceOrderSubmit',
  template: 'workProcessTemplateEdit',
}

const USED = '该工序已经有关联的进度汇报或外发工序记录,删除节点则会将关联内容删除'

/** What can be done to a list of nodes as a whole. The list is reactive, and stays the same one. */
export function useNodeList(nodes: NodeForm[], source: NodeSource, isUsed: (node: NodeForm) => boolean) {
  const { act } = useAction()
  /** The switch that hides a price works on all nodes. */
  const hidesAll = ref(false)

  function follow() {
    const names = updateAppointments(nodes).map(name => `“${name}”`)
    if (names.length > 0) showFailToast(`工序节点 ${names.join(', ')} 超量处理指定节点已更新`)
  }
  follow()

  const sort = (now: readonly NodeForm[]) => void nodes.splice(0, nodes.length, ...now)
  function put(now: readonly NodeForm[]) {
    releaseFirst(now[0])
    sort(now)
    follow()
  }

  const remove = (node: NodeForm) =>
    act(async () => {
      const [question, button] = isUsed(node) ? [USED, '确认删除'] : ['确认删除该节点吗？', '删除']
      if ((await askInRed(question, button)) === 'confirm') put(nodes.filter(({ key }) => key !== node.key))
      else showToast('取消删除')
    }, EDIT_RIGHTS[source])

  const hidePrice = (node: NodeForm, isHidden: number) =>
    act(async () => {
      const concerned = hidesAll.value && node.key === nodes[0]?.key ? nodes : [node]
      if (!isHidden) await loadHiddenPrices(concerned, source)
      for (const each of concerned) each.isHidePrice = isHidden
    })

  /** Adds the nodes of a template, and hands its files over. */
  const take = (id: number, keepFiles: (files: AttachmentRecord[]) => void) =>
    act(async () => {
      const { data } = await getNodeTemplate({ body: { id } })
      put([...nodes, ...(await newNodesOf(data))])
      const { workProcessAttachmentList: files = [] } = data
      if (files.length > 0) keepFiles(files)
    })

  return reactive({
    nodes,
    hidesAll,
    follow,
    sort,
    add: () => put([...nodes, newNode(source, nodes.length === 0)]),
    take,
    remove,
    hidePrice,
  })
}

export type NodeList = ReturnType<typeof useNodeList>
