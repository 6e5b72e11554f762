/*
 * Types a warehouse name into the editor, saves it and reads the result from the test backend.
 */
import { useBackend } from '#backend/testing'
import { storehouses } from '#backend/warehouses/storehouses'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import EditStore from './EditStore.vue'

useBackend('storehouseEdit')
beforeEach(() => {
  useUserStore().permissions = ['storehouseEdit']
})

it('takes a name of several words as it is typed, without blanks around it', async () => {
  const editor = mount(EditStore, { attachTo: document.body })
  await flushPromises()
  const name = editor.get('input')
  // Each letter is added to what the field shows at that moment. An editor trimming on every input
  // would lose the inner blank and end with `Hall2`.
  for (const letter of ' Hall 2 ') await name.setValue(name.element.value + letter)
  tap('保存')
  await flushPromises()
  expect(storehouses.all().at(-1)?.name).toBe('Hall 2')
})
