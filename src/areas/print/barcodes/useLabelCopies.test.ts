/*
 * Follows one selection through searches by swapping the rows that the composable reads.
 */
import { expect, it } from 'vitest'
import { shallowRef } from 'vue'
import type { Labelled } from './labelled'
import { useLabelCopies } from './useLabelCopies'

const row = (id: number, barcode?: string): Labelled => ({
  id,
  name: '',
  sn: '',
  barcode,
  ids: { goodsId: id },
})
const [shirt, skirt, apron] = [row(1, '6901'), row(2, '6902'), row(3)]

it('prints what is in sight, and keeps choice and copies of what a search hides', () => {
  const rows = shallowRef([shirt, skirt, apron])
  const labels = useLabelCopies(() => rows.value)
  labels.chooseAll(true)
  // Without a bar code the apron cannot be chosen, and it does not count against hasAll either.
  labels.tap(apron)
  labels.setCopies(shirt, 3)
  labels.setCopies(skirt, 5)
  // 3 shirts and 5 skirts make 8.
  expect([labels.hasAll.value, labels.count.value]).toEqual([true, 8])

  rows.value = [skirt]
  expect(labels.items.value).toEqual([{ goodsId: 2, times: 5 }])
  rows.value = [shirt, skirt]
  // The shirt comes back still chosen, with its 3 copies.
  expect(labels.count.value).toBe(8)

  labels.chooseAll(false)
  expect(labels.items.value).toEqual([])
})
