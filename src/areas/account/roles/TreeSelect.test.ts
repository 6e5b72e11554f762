import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { buildMenuTree, lockedMenus } from './menuTree'
import TreeSelect from './TreeSelect.vue'

const menuList = buildMenuTree([
  { id: 1, parentId: 0, label: '生产' },
  { id: 2, parentId: 1, label: '生产单' },
  { id: 3, parentId: 2, label: '打印' },
  { id: 4, parentId: 0, label: '基础资料' },
  { id: 81803, parentId: 4, label: '颜色' },
])

function open(readonly = false) {
  const tree = mount(TreeSelect, {
    props: {
      menuList,
      readonly,
      modelValue: lockedMenus(menuList),
      'onUpdate:modelValue': modelValue => void tree.setProps({ modelValue }),
    },
  })
  return {
    ticked: () => [...tree.props('modelValue')],
    tapLabel: (label: string) =>
      tree
        .findAll('button')
        .find(button => button.text() === label)
        ?.trigger('click'),
    tapBox: (label: string) => tree.find(`[role=checkbox][aria-label="${label}"]`).trigger('click'),
  }
}

it('grants a right by its label or its box', async () => {
  const { tapLabel, tapBox, ticked } = open()
  await tapLabel('生产单')
  await tapLabel('打印')
  expect(ticked()).toEqual(expect.arrayContaining([1, 2, 3]))
  await tapBox('生产单')
  expect(ticked()).not.toContain(3)
})

it('keeps what everyone needs, and everything in a built-in role', async () => {
  for (const readonly of [false, true]) {
    const { tapLabel, tapBox, ticked } = open(readonly)
    await tapLabel('基础资料')
    await tapLabel('颜色')
    await tapBox('基础资料')
    if (readonly) await tapBox('生产')
    expect(ticked()).toEqual([81803, 4])
  }
})
