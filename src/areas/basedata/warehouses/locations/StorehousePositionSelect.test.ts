/*
 * Mounts the location picker against the test backend with two locations chosen beforehand, from
 * warehouses 1 and 2, then adds a third and confirms.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { tap } from '@/platform/testing'
import type { StorageLocation } from './locations.api'
import StorehousePositionSelect from './StorehousePositionSelect.vue'

useBackend()

it('chooses locations of several warehouses, those of the one in view first', async () => {
  const [here, elsewhere] = [
    { id: 6, name: 'A-02-2', storehouseId: 1, storehouseName: '面辅料仓' },
    { id: 41, name: 'C-01-2', storehouseId: 2, storehouseName: '成品仓' },
  ]
  const picker = mount(StorehousePositionSelect, {
    props: { chosen: [here, elsewhere] },
    attachTo: document.body,
  })
  await flushPromises()
  const rows = picker.findAll('main .van-cell')
  // A-02-2 comes before A-01-1 because it is already chosen; C-01-2, chosen in the other
  // warehouse, is not between them.
  expect(rows.slice(0, 2).map(row => row.get('.truncate').text())).toEqual(['A-02-2', 'A-01-1'])
  await rows[1]?.trigger('click')
  expect(picker.text()).toContain('已选择(3)')
  tap('选好了')
  const chosen = picker.emitted<[StorageLocation[]]>('confirm')?.[0]?.[0]
  // A new pick goes to the end, and C-01-2 keeps its place.
  expect(chosen?.map(({ name }) => name)).toEqual(['A-02-2', 'C-01-2', 'A-01-1'])
})
