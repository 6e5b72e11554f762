/*
 * Checks the menu tree as a whole: numbers and names are unique, each permission key has exactly
 * one menu, and the fixed numbers are present.
 */
import { permissionKeys } from '@/common/permissions'
import { expect, test } from 'vitest'
import { keysOfMenus, menusOfKeys, permissionMenus, permissionRemarkMap } from '.'

const ids = permissionMenus.map(({ id }) => id)

test('every right is granted by one menu and has a name of its own', () => {
  expect(new Set(ids).size).toBe(ids.length)
  expect(keysOfMenus(ids).toSorted()).toEqual(permissionKeys.toSorted())
  expect(new Set(Object.values(permissionRemarkMap)).size).toBe(permissionKeys.length)
})

test('the menus that the role editor knows by number are there', () => {
  expect(ids).toEqual(expect.arrayContaining([81803, 81807, 81811]))
  // These are the parents of every 全部 choice, so a new scope with that choice has to be added
  // here. Both sides are sorted alike, which makes their order irrelevant.
  const scopes = [
    90200, 70501, 81401, 50603, 120105, 120301, 120305, 120309, 50661, 10102, 10118, 120119, 50101, 50051,
  ]
  const withAll = permissionMenus.filter(({ label }) => label === '全部').map(({ parentId }) => parentId)
  expect(withAll.toSorted()).toEqual(scopes.toSorted())
})

test('a role made from keys holds their menus, the ancestors, and one choice of a scope', () => {
  const menuIds = menusOfKeys(['produceOrderPrint', 'goodsGetByBrand', 'goodsGet'])
  const labels = permissionMenus.filter(({ id }) => menuIds.includes(id)).map(({ label }) => label)
  // The first two are the area and its subject, which share a label. `goodsGetByBrand` is gone
  // because `goodsGet` covers it.
  expect(labels).toEqual(['商品', '商品', '查看', '全部', '生产', '生产单', '打印'])
  expect(keysOfMenus(menuIds)).toEqual(['goodsGet', 'produceOrderPrint'])
})
