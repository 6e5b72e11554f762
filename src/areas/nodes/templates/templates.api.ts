/*
 * Declares the server calls for node templates: two with `endpoint` that give back a page of
 * templates or a single one, and three with `command` that insert, update and delete.
 */
import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'
import type { AttachmentRecord } from '@/common/attachments'
import type { NodeTemplate, WorkProcessNodeBody } from '../record/workProcessNode'

export const queryNodeTemplateList = endpoint<PagedList<NodeTemplate>, { name?: string }, Paging>(
  'goods/workProcessTemplate/queryList',
)
export const getNodeTemplate = endpoint<NodeTemplate, { id: number }>('goods/workProcessTemplate/get')

/** A template as it is saved. */
export interface NodeTemplateBody {
  name: string
  isDefault: number
  remark: string
  /**
   * A node has its name in `name` here, and `workProcessName` is taken out of the type; `nodesOf`
   * renames it the other way when a template is read.
   */
  workProcessVOList: (Omit<WorkProcessNodeBody, 'workProcessName'> & { name: string })[]
  workProcessAttachmentList: AttachmentRecord[]
}

export const insertNodeTemplate = command<NodeTemplateBody>('goods/workProcessTemplate/insert')
export const updateNodeTemplate = command<
  NodeTemplateBody & { id: number; /** Nodes that are left out. */ deleteWorkProcessIds?: number[] }
>('goods/workProcessTemplate/update')
export const deleteNodeTemplate = command<{ id: number }>('goods/workProcessTemplate/delete')
