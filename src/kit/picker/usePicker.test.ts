import { expect, it } from 'vitest'
import { nextTick, shallowRef } from 'vue'
import { usePicker } from './usePicker'

const [cutter, sewer, packer] = [
  { id: 1, name: '裁剪工' },
  { id: 2, name: '车位工' },
  { id: 3, name: '包装工' },
] as const
const all = [cutter, sewer, packer]

it('keeps what was ticked when a search takes it out of the list', () => {
  const rows = shallowRef<{ id: number; name: string }[]>(all)
  const picker = usePicker({ rows: () => rows.value, chosen: () => [packer], multiple: () => true })
  picker.toggle(cutter)
  rows.value = [sewer]
  picker.toggle(sewer)
  expect(picker.chosenRows.value).toEqual([packer, cutter, sewer])
  picker.toggleAll(true)
  expect(picker.keys.value).toEqual([3, 1, 2])
  picker.toggleAll(false)
  expect(picker.chosenRows.value).toEqual([])
})

it('ticks what loads after all were ticked, until one is taken out', async () => {
  const rows = shallowRef<readonly { id: number; name: string }[]>([cutter])
  const picker = usePicker({ rows: () => rows.value, chosen: () => [], multiple: () => true, allGrows: true })
  picker.toggleAll(true)
  rows.value = [cutter, sewer]
  await nextTick()
  expect(picker.allChosen.value).toBe(true)
  picker.toggle(cutter)
  rows.value = all
  await nextTick()
  expect(picker.chosenRows.value).toEqual([sewer])
})

it('takes the last of several taps as the one choice, and a second tap as none', () => {
  const picker = usePicker({ rows: () => all, chosen: () => [sewer.id] })
  expect(picker.chosenRows.value).toEqual([sewer])
  picker.toggle(packer)
  expect(picker.chosenRows.value).toEqual([packer])
  picker.toggle(packer)
  expect(picker.chosenRows.value).toEqual([])
})
