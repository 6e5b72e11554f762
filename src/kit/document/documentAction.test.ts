import { expect, it } from 'vitest'
import { placeAtFoot, placeInBar } from './documentAction'

/** A "+" before its text: always under 更多. */
const actions = (texts: string) =>
  texts.split(' ').map(text => ({ text: text.replace('+', ''), more: text.startsWith('+'), act() {} }))
const texts = ({ shown, hidden }: ReturnType<typeof placeInBar>) =>
  [shown, hidden].map(some => some.map(({ text }) => text).join(' '))

it.each([
  ['修改标准物料BOM', '修改标准物料BOM', ''],
  ['编辑 关闭', '编辑 关闭', ''],
  ['编辑 加急处理', '', '编辑 加急处理'],
  ['编辑 +删除', '编辑', '删除'],
  ['复制 撤销 +删除', '', '复制 撤销 删除'],
])('the bar shows of %s: %s', (given, ...placed) => {
  expect(texts(placeInBar(actions(given)))).toEqual(placed)
})

it.each([
  ['草稿 提交', '草稿 提交', ''],
  ['+复制 +删除 盘点 调拨 生产', '盘点 调拨 生产', '复制 删除'],
  ['分享 打印 入库 汇报', '入库 汇报', '分享 打印'],
])('the foot shows of %s: %s', (given, ...placed) => {
  expect(texts(placeAtFoot(actions(given)))).toEqual(placed)
})
