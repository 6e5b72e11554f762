/*
 * Mounts the editor of an order's nodes with stubs for reload, save and onBack, and drives it by
 * its buttons. One test leaves without a change, the other saves after somebody else has added
 * something.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, settled, tap } from '@/platform/testing'
import OrderNodesEditor from './OrderNodesEditor.vue'

useEmptyScreens()
useBackend('produceOrderSubmit')

it('lets whoever has changed nothing leave unasked, also where a node is measured by one that is new', async () => {
  freshOverlays()
  logIn(['produceOrderSubmit'])
  const node = { reportType: 1, core: 0 }
  // Neither node has an id, so the second refers to the first by name alone; whatever the editor
  // fills in for that must not count as a change.
  const nodes = [
    { ...node, workProcessName: '车缝' },
    { ...node, workProcessName: '整烫', excessType: 'appointWorkProcess', excessWorkProcessName: '车缝' },
  ] as const
  const onBack = vi.fn()
  const editor = mount(OrderNodesEditor, {
    props: {
      ordersSn: 'SC260316',
      nodes,
      standing: [],
      reload: async () => ({ nodes }),
      save: async () => {},
      onBack,
    },
    attachTo: document.body,
  })
  await settled()
  await editor.get('.van-nav-bar__left').trigger('click')
  await settled()
  expect(onBack).toHaveBeenCalledTimes(1)
})

const node = { id: 1, workProcessName: '车缝', reportType: 1, core: 0 } as const
it.each([
  ['a node that still waits for its audit', { nodes: [node, { ...node, id: undefined }] }],
  ['a file', { nodes: [node], attachments: [{ url: '/files/1.pdf', showOrder: 0 }] }],
])('asks before %s is lost that somebody else has added', async (_, now) => {
  freshOverlays()
  logIn(['produceOrderSubmit'])
  const save = vi.fn(async () => {})
  const editor = mount(OrderNodesEditor, {
    props: {
      ordersSn: 'SC260316',
      nodes: [node],
      standing: [],
      // Differs from the props by one node or one file, and that alone has to bring up the
      // question.
      reload: async () => now,
      save,
      onBack: () => {},
    },
    attachTo: document.body,
  })
  await settled()
  await tap('保存')
  await settled()
  expect(document.body.textContent).toContain('生产节点已有新的修改')
  expect(save).not.toHaveBeenCalled()
  // The text is looked for in the whole body, so an editor left there could satisfy the next case.
  editor.unmount()
})
