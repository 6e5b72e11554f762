/*
 * Seeds a dictionary of inspection problems, with ids from 1 by position in the list, and serves
 * it for editing.
 */
import { problemEndpoints, type InspectionProblem } from '@/areas/quality/problems/problems.api'
import { Dictionary, serveDictionary } from '../dictionaries/Dictionary'

/**
 * A name put in the middle would shift the ids of those after it.
 */
const seed = '跳针 断线 针距不匀 污渍 破洞 色差 线头未剪 尺寸偏差 烫痕'.split(' ')

export const problems = new Dictionary<InspectionProblem>(
  '质检问题',
  seed.map((name, index) => ({ id: index + 1, name, remark: '', showOrder: 100 })),
)
serveDictionary(problemEndpoints, problems, 'inspectionProblemEdit')
