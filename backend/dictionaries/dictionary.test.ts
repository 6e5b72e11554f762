/*
 * Pins down the rules of Dictionary: names are required and unique, records in use stay, and the
 * name may live in another field.
 */
import { expect, it } from 'vitest'
import type { Entry } from '@/kit/dictionary/dictionary'
import { Dictionary } from './Dictionary'

const summer = { id: 1, name: '夏季', showOrder: 20 }
const spring = { id: 2, name: '春季', showOrder: 10 }

it('refuses twins, nameless records and the deletion of what is in use', () => {
  const seasons = new Dictionary<Entry>('季节', [summer, spring])
  seasons.usedBy('商品', ({ id }) => id === summer.id)

  expect(() => seasons.insert({ name: '春季' })).toThrow('季节名称「春季」已存在')
  expect(() => seasons.update(1, { name: '春季' })).toThrow('已存在')
  expect(() => seasons.update(1, { name: ' ' })).toThrow('季节名称不能为空')
  expect(() => seasons.delete(1)).toThrow('季节「夏季」已被商品使用，不能删除')

  // Saving a record under its own name is no twin. Order 5 now puts summer before spring with its
  // 10.
  seasons.update(1, { name: '夏季', showOrder: 5 })
  expect(seasons.list('季', {}).list.map(({ name }) => name)).toEqual(['夏季', '春季'])
  seasons.delete(2)
  // The name is free again after the deletion, but id 2 is not handed out a second time.
  expect(seasons.insert({ name: '春季' }).id).toBe(3)
})

it('finds the name where a record keeps it', () => {
  const clients = new Dictionary<{ id: number; clientName: string }>('客户', [], undefined, 'clientName')
  const { id } = clients.insert({ clientName: '素野' })
  clients.usedBy('生产单', () => true)
  expect(() => clients.insert({ clientName: '素野' })).toThrow('客户名称「素野」已存在')
  expect(() => clients.delete(id)).toThrow('客户「素野」已被生产单使用')
})
