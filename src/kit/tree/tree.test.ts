/*
 * Checks the order, levels and ends of the trees that `buildTree` makes.
 */
import { expect, it } from 'vitest'
import { buildTree } from './tree'

it('nests departments under their parents, in list order', () => {
  const sewing = { id: 5, pid: 2, name: '车缝组' }
  const workshop = { id: 2, pid: 1, name: '车间' }
  const office = { id: 4, pid: 1, name: '办公室' }
  expect(buildTree([sewing, workshop, office])).toEqual([
    { ...workshop, deepLength: 1, childrens: [{ ...sewing, deepLength: 2 }] },
    { ...office, deepLength: 1 },
  ])
  // A root that is given but has nothing below it yields nothing; the search for tops is for calls
  // without one.
  expect(buildTree([sewing], 9)).toEqual([])
  // A search may find them without what they stand under.
  expect(buildTree([sewing, office]).map(({ id }) => id)).toEqual([5, 4])
})

// The first call takes the group of parent 0, so the call for the element's children finds none.
it('ends where an element is its own parent', () => {
  expect(buildTree([{ id: 0, pid: 0 }], 0)).toEqual([{ id: 0, pid: 0, deepLength: 1 }])
})
