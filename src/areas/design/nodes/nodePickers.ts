/*
 * Sets up the pickers with which a form chooses a node of a design order or the result of a
 * review.
 */
import type { ListedDictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { pickerOf } from '@/kit/picker/pickerOf'
import { getReviewResultList, type ReviewResult } from './designNodes.api'

export const DesignNodePicker = pickerOf(
  () => import('./DesignNodeSelect.vue'),
  ({ nodeName }) => nodeName,
)

const reviewResults: ListedDictionary<ReviewResult> = {
  noun: '审版结果',
  calls: {
    // The typed name goes out as `searchKey`; an empty one becomes undefined instead of an empty
    // string.
    queryList: ({ body, ...call }) =>
      getReviewResultList({ ...call, body: { searchKey: body.name || undefined } }),
  },
  texts: { search: '搜索名称' },
}

export const ReviewResultPicker = dictionaryPicker(reviewResults)
