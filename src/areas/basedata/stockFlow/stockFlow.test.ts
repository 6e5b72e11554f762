/*
 * Checks how chosen colours and sizes become SKU ids, and that unreadable flow data counts as
 * none.
 */
import { expect, it } from 'vitest'
import { chosenSkuIds, readFlowData } from './stockFlow'

const [RED, BLUE] = [1, 2]
const [M, L] = [11, 12]

// In the last row blue has only SKU 103, in size M, so blue with L matches nothing and gives
// `[0]`; an empty list would ask for all.
it.each([
  ['all with nothing chosen', [], [], []],
  ['the sizes of a colour', [RED], [], [101, 102]],
  ['a size in all colours', [], [L], [102]],
  ['what there is of several', [RED, BLUE], [M], [101, 103]],
  ['nothing, and not all, of a pair that there is not', [BLUE], [L], [0]],
])('asks for %s', (_, colors, sizes, ids) => {
  const axis = (label: string, selectList: number[]) => ({ label, list: [], selectList })
  const skus = [
    { id: 101, values: [RED, M] },
    { id: 102, values: [RED, L] },
    { id: 103, values: [BLUE, M] },
  ]
  const form = { axes: [axis('颜色', colors), axis('尺码', sizes)], skus, begin: '', end: '' } as const
  // `as const` makes `axes` readonly, so it is copied into the mutable array that `FlowForm`
  // wants.
  expect(chosenSkuIds({ ...form, axes: [...form.axes] })).toEqual(ids)
})

it.each([undefined, '', '{', '[]', '{"params":1}'])('takes %o for no question', text => {
  expect(readFlowData(text)).toBeUndefined()
})
