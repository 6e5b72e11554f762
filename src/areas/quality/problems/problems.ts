import type { Dictionary, Entry } from '@/kit/dictionary/dictionary'
import { dictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'

/** Why a piece is a defect or scrap. */
export type InspectionProblem = Entry

export const problemEndpoints = dictionaryEndpoints<InspectionProblem>('basic/inspectionProblem')

export const problems: Dictionary<InspectionProblem> = {
  noun: '问题',
  title: '质检问题管理',
  right: 'inspectionProblemEdit',
  calls: problemEndpoints,
  fields: () => [nameField('问题', { placeholder: '请输入质检问题' }), remarkField, orderField],
  texts: { deleted: '删除成功！' },
}

export const DefectReasonPicker = dictionaryPicker(problems)
