import { editMaterialsComplete, editMaterialsIssueState } from '../edits.api'
import type { BomRow } from './orderBomRows'

/** Whether a material is all there, and how far it has been issued: told by hand, for one row or for several. */
export const MATERIAL_STATES = {
  isComplete: {
    name: '齐料状态',
    choices: [
      { id: 1, name: '齐料' },
      { id: 0, name: '未齐' },
    ],
    send: (ordersSn: string, materialSkuIds: number[], isComplete: number) =>
      editMaterialsComplete({ body: { ordersSn, materialSkuIds, isComplete } }),
  },
  issueState: {
    name: '发料状态',
    choices: [
      { id: 2, name: '无需发料' },
      { id: 1, name: '发料中' },
      { id: 3, name: '发料结束' },
    ],
    send: (ordersSn: string, materialSkuIds: number[], issueState: number) =>
      editMaterialsIssueState({ body: { ordersSn, materialSkuIds, issueState } }),
  },
}

export type MaterialState = keyof typeof MATERIAL_STATES

export const stateName = (field: MaterialState, row: BomRow) =>
  MATERIAL_STATES[field].choices.find(({ id }) => id === row[field])?.name
