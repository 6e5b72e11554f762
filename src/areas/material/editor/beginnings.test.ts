/*
 * Checks what a copy of a material keeps, what it leaves behind and which number it gets, with one
 * of the colours disabled beforehand.
 */
import { colors } from '#backend/colorsAndSizes'
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { getMaterialDetail } from '../records/materials.api'
import { beginCopy } from './beginnings'

useBackend('materialCostPriceGet')

it('copies a material without what is its own, and without disabled colours', async () => {
  const { data: material } = await getMaterialDetail({ body: { id: 3 } })
  const [navy, ...others] = material.materialRelationColorDTOList.map(({ colorId }) => colorId)
  // Comes between two fetches: the first tells which colours there are, the second brings the new
  // state along.
  colors.update(navy, { ...colors.get(navy), status: 0 })
  const { draft, skus, loaded } = await beginCopy((await getMaterialDetail({ body: { id: 3 } })).data)

  expect(loaded).toBeUndefined()
  expect(draft).toMatchObject({ id: undefined, name: material.name, price: material.price, files: [] })
  expect([draft.sn, material.sn]).toEqual([expect.stringMatching(/^M\d+$/), 'M0003'])
  expect(draft.sn).not.toBe(material.sn)
  // Expects one row for each colour still enabled, in the same order, with neither id nor barcode.
  expect(skus.map(({ id, colorId, barcode }) => [id, colorId, barcode])).toEqual(
    others.map(colorId => [undefined, colorId, '']),
  )
})
