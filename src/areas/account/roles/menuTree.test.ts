import { expect, it } from 'vitest'
import { buildMenuTree, lockedMenus, partlyTicked, tick, untick, withDescendants } from './menuTree'

const tree = buildMenuTree([
  { id: 1, parentId: 0, label: '商品' },
  { id: 2, parentId: 1, label: '款式' },
  { id: 10102, parentId: 2, label: '查看' },
  { id: 11, parentId: 10102, label: '全部' },
  { id: 12, parentId: 10102, label: '我跟单的' },
  { id: 13, parentId: 10102, label: '我负责品牌的' },
  { id: 14, parentId: 2, label: '编辑' },
  { id: 3, parentId: 0, label: '基础' },
  { id: 4, parentId: 3, label: '颜色' },
  { id: 81803, parentId: 4, label: '查看颜色' },
  { id: 31, parentId: 4, label: '编辑颜色' },
])
const nodes = withDescendants(tree)

function node(label: string) {
  const found = nodes.find(({ info }) => info.label === label)
  if (!found) throw new Error(label)
  return found
}
const ids = (labels: string[]) => new Set(labels.map(label => node(label).info.id))
const labels = (held: ReadonlySet<number>) =>
  nodes.filter(({ info }) => held.has(info.id)).map(({ info }) => info.label)

it.each([
  ['brings what it stands under', [], '编辑', ['商品', '款式', '编辑']],
  ['brings all below it, but one choice of a scope', [], '商品', ['商品', '款式', '查看', '全部', '编辑']],
  [
    'takes the place of the other choice',
    ['商品', '款式', '查看', '全部', '编辑'],
    '我跟单的',
    ['商品', '款式', '查看', '我跟单的', '编辑'],
  ],
  [
    'widens a narrow choice with its scope',
    ['商品', '款式', '查看', '我跟单的'],
    '款式',
    ['商品', '款式', '查看', '全部', '编辑'],
  ],
])('a ticked menu %s', (_, before, label, after) => {
  expect(labels(tick(node(label), ids(before)))).toEqual(after)
})

it('an unticked menu leaves with all below it and keeps what is above', () => {
  const before = ids(['商品', '款式', '查看', '全部', '编辑', '基础'])
  expect(labels(untick(node('款式'), before))).toEqual(['商品', '基础'])
})

it('locks what everyone needs, up to the top', () => {
  expect(labels(lockedMenus(tree))).toEqual(['基础', '颜色', '查看颜色'])
})

it.each([
  ['nothing below is ticked', ['基础'], []],
  ['a child is missing', ['基础', '颜色', '查看颜色'], ['基础', '颜色']],
  ['all is ticked', ['基础', '颜色', '查看颜色', '编辑颜色'], []],
])('marks menus as partly ticked when %s', (_, ticked, marked) => {
  expect(labels(partlyTicked(tree, ids(ticked)))).toEqual(marked)
})
