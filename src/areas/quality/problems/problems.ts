/*
 * Describes the dictionary of inspection problems once, with its endpoints, right, texts and form
 * fields, and builds the picker for defect reasons from that same description.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'
import { problemEndpoints, type InspectionProblem } from './problems.api'

export const problems: Dictionary<InspectionProblem> = {
  noun: '问题',
  title: '质检问题管理',
  right: 'inspectionProblemEdit',
  calls: problemEndpoints,
  fields: () => [nameField('问题', { placeholder: '请输入质检问题' }), remarkField, orderField],
  texts: { deleted: '删除成功！' },
}

export const DefectReasonPicker = dictionaryPicker(problems)
