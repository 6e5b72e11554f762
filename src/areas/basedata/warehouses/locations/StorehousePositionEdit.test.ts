/*
 * Checks how scanning links goods and samples to a storage location, with a shell that supplies
 * the scanned codes and a test backend that holds the records. Each test mounts the editor, scans
 * through its button and looks at the toast, the text or the saved links.
 */
import { designs } from '#backend/design/designs'
import { styles } from '#backend/goods/styles'
import { useBackend } from '#backend/testing'
import { locations } from '#backend/warehouses/locations'
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { installShell, settled, tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { LINK_TYPE } from './locations.api'
import StorehousePositionEdit from './StorehousePositionEdit.vue'

useBackend('storeLocationEdit')
beforeEach(() => {
  installShell()
  useUserStore().permissions = ['storeLocationEdit']
})
// Takes away the shell of the finished test, since `beforeEach` installs a new one.
afterEach(() => window.testShell.remove())

const { GOODS, DESIGN } = LINK_TYPE

/**
 * The code must be queued before the tap that starts the scan. The answer is the text of the
 * toast, `undefined` when none is shown, which here means the scan was accepted.
 */
async function scan(code: string) {
  window.testShell.nextScan(code)
  tap('扫一扫')
  await settled()
  await flushPromises()
  return document.querySelector('.van-toast')?.textContent
}

it('links what is scanned, once, and keeps all that was linked before', async () => {
  const shelf = locations.all().find(({ name }) => name === 'C-01-1')
  if (!shelf) throw new Error('No shelf')
  const relationList = [
    { spuId: 1, type: GOODS },
    { spuId: 2, type: DESIGN },
  ]
  // Seeds links of both kinds, so that saving after scans of goods would reveal a lost design.
  locations.update(shelf.id, { relationList })
  mount(StorehousePositionEdit, {
    props: { id: shelf.id, onBack() {}, onChanged() {} },
    attachTo: document.body,
  })
  await flushPromises()

  const { goodsSn } = styles.get(3)
  expect(await scan(goodsSn)).toBeUndefined()
  expect(await scan(goodsSn)).toContain('已存在该商品！')
  expect(await scan('LC-0000')).toContain('找不到该商品')
  tap('保存')
  await settled()
  // The new style 3 stands behind the other goods and ahead of the design, and the second scan has
  // added nothing.
  expect(locations.get(shelf.id).relationList).toEqual([
    { spuId: 1, type: GOODS },
    { spuId: 3, type: GOODS },
    { spuId: 2, type: DESIGN },
  ])
})

it('links the sample with the scanned code, not one whose code begins alike', async () => {
  // `10012` begins with `1001`, so a search by beginning finds both designs, and only comparing
  // the whole code singles out the second.
  designs.update(1, { barCode: '10012' })
  designs.update(2, { barCode: '1001' })
  const editor = mount(StorehousePositionEdit, {
    props: { tab: 1, onBack() {}, onChanged() {} },
    attachTo: document.body,
  })
  await flushPromises()
  await scan('1001')
  expect(editor.text()).toContain(designs.get(2).name)
  expect(editor.text()).not.toContain(designs.get(1).name)
})
