/*
 * Closes and opens a branch of a mounted four-row tree by its labelled buttons.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ZdTree from './ZdTree.vue'

const line = { id: 13, name: '缝制一组' }
const workshop = { id: 12, name: '缝制车间', childrens: [line] }
const factory = { id: 10, name: '生产部', childrens: [workshop, { id: 15, name: '后道车间' }] }

it('hides and shows what lies below a row without choosing it', async () => {
  const tree = mount(ZdTree, { props: { nodes: [factory] } })
  const names = () => tree.findAll('li').map(row => row.text())
  // Buttons come in document order: the first belongs to 生产部, the second to 缝制车间, whose closing
  // hides just 缝制一组.
  const [, ofWorkshop] = tree.findAll('[aria-label=收起]')
  await ofWorkshop?.trigger('click')
  expect(names()).toEqual(['生产部', '缝制车间', '后道车间'])
  await tree.get('[aria-label=展开]').trigger('click')
  expect(names()).toHaveLength(4)
  expect(tree.emitted('tap')).toBeUndefined()
})
