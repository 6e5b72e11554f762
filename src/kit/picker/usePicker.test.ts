import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick, shallowReactive, shallowRef } from 'vue'
import { usePagedList } from '../list/usePagedList'
import { usePicker } from './usePicker'

interface Staff {
  id: number
  name: string
}
const cutter: Staff = { id: 1, name: '裁剪工' }
const sewer: Staff = { id: 2, name: '车位工' }
const packer: Staff = { id: 3, name: '包装工' }

const listOf = (...rows: Staff[]) => shallowReactive({ rows, beginnings: 0, keyOf: ({ id }: Staff) => id })
const several = () => true

it.each([
  { allAdds: false, ticked: [sewer], unticked: [] },
  { allAdds: true, ticked: [packer, cutter, sewer], unticked: [packer, cutter] },
])('chooses all that a search has left in sight: %o', ({ allAdds, ticked, unticked }) => {
  const list = listOf(cutter, sewer, packer)
  const picker = usePicker<Staff>({ list, chosen: () => [packer], multiple: several, allAdds })
  picker.tap(cutter)
  list.rows = [sewer]
  expect(picker.chosenRows).toEqual([packer, cutter])
  picker.foot['onUpdate:all'](true)
  expect(picker.chosenRows).toEqual(ticked)
  expect(picker.foot).toMatchObject({ all: true, count: ticked.length })
  picker.foot['onUpdate:all'](false)
  expect(picker.chosenRows).toEqual(unticked)
})

it('shows all as ticked only when nobody else is chosen', () => {
  const list = listOf(cutter, sewer)
  const picker = usePicker<Staff>({ list, chosen: () => [cutter, sewer], multiple: several })
  list.rows = [sewer]
  expect(picker.foot.all).toBe(false)
})

it('ticks what loads after all were ticked, until one is taken out', async () => {
  const list = listOf(cutter)
  const picker = usePicker<Staff>({ list, chosen: () => [], multiple: several, allGrows: 'whole' })
  picker.foot['onUpdate:all'](true)
  list.rows = [cutter, sewer]
  await nextTick()
  expect(picker.foot.all).toBe(true)
  picker.tap(cutter)
  list.rows = [cutter, sewer, packer]
  await nextTick()
  expect(picker.chosenRows).toEqual([sewer])
})

it('hands back all of a list that is not loaded to its end, and forgets about all with the next search', async () => {
  let found = [cutter, sewer, packer]
  const list = usePagedList<Staff>(async page => {
    const { length } = found
    const pager = { page, pageNo: page, limit: 1, pageCount: length, totalCount: length }
    return { data: { list: found.slice(page - 1, page), pager } }
  })
  const confirm = vi.fn()
  const picker = usePicker<Staff>({ list, chosen: () => [], multiple: several, allGrows: 'whole', confirm })
  await list.reload()
  picker.foot['onUpdate:all'](true)
  picker.foot.onConfirm()
  picker.foot.onConfirm()
  await expect.poll(() => confirm).toHaveBeenCalled()
  expect(confirm.mock.calls).toEqual([[[cutter, sewer, packer]]])

  await list.reload()
  picker.foot['onUpdate:all'](false)
  expect(picker.count).toBe(0)
  found = [packer]
  await list.reload()
  picker.foot['onUpdate:all'](true)
  found = [cutter, sewer, packer]
  await list.reload()
  await nextTick()
  expect(picker.chosenRows).toEqual([packer])
})

it('tells all that there are from all that are loaded', () => {
  const list = shallowReactive({ ...listOf(cutter), finished: false, stale: false })
  const picker = usePicker<Staff>({ list, chosen: () => [], multiple: several, allGrows: 'whole' })
  picker.tap(cutter)
  expect([picker.foot.all, picker.hasAll]).toEqual([true, false])
  list.finished = true
  expect(picker.hasAll).toBe(true)
  list.finished = false
  picker.foot['onUpdate:all'](true)
  expect(picker.hasAll).toBe(true)
  // The next search is on its way: these are all of the last one.
  list.stale = true
  expect(picker.hasAll).toBe(false)
})

it('keeps its ticks when the caller hands in an equal choice', async () => {
  const chosen = shallowRef([packer])
  const picker = usePicker<Staff>({ list: listOf(cutter), chosen: () => chosen.value, multiple: several })
  picker.tap(cutter)
  chosen.value = [{ ...packer }]
  await nextTick()
  expect(picker.count).toBe(2)
  chosen.value = [sewer]
  await nextTick()
  expect(picker.chosenRows).toEqual([sewer])
})

it('drops who may not be chosen any more, and asks for those who are not on the first page', async () => {
  const list = listOf(cutter, sewer)
  const loadRow = vi.fn(async (key: number | string) =>
    key === packer.id ? { ...packer, name: '打包' } : undefined,
  )
  const picker = usePicker<Staff>({
    list,
    loadRow,
    chosen: () => [cutter, sewer, packer, { id: 26, name: '已停用' }],
    multiple: several,
    canChoose: ({ id }) => id !== sewer.id,
  })
  list.beginnings++
  await flushPromises()
  expect(loadRow).toHaveBeenCalledTimes(2)
  expect(picker.chosenRows.map(({ name }) => name)).toEqual(['裁剪工', '打包'])
  picker.tap(sewer)
  expect(picker.count).toBe(2)
})

it.each([
  [{}, [[packer], []]],
  [{ keepsChoice: several }, [[packer], [packer]]],
  [{ check: ({ id }: Staff) => (id === packer.id ? '请勿选择自身' : undefined) }, []],
  [{ waits: several }, []],
])('confirms a single choice with the tap: %o', (options, confirmed) => {
  const confirm = vi.fn()
  const picker = usePicker<Staff>({ chosen: () => [sewer.id], confirm, ...options })
  picker.tap(packer)
  picker.tap(packer)
  expect(confirm.mock.calls.map(([rows]) => rows)).toEqual(confirmed)
})
