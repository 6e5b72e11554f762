/*
 * Flattens the areas into one list of numbered menus and translates between menu numbers and
 * permission keys. The list is built once on loading; the constants that `addSubject` and `add`
 * use must therefore stand above the loop. Both translations and the exported tables read that
 * same list.
 */
import type { RoleMenu } from '@/areas/account/roles/roles.api'
import { permissionKeys, type PermissionKey } from '@/common/permissions'
import { office } from './office'
import { product } from './product'
import { production } from './production'
import { stock } from './stock'
import { commonRights, type Rights, type Subject } from './subject'

interface Menu extends RoleMenu {
  key?: PermissionKey
  /** What the key is called where it stands alone. */
  name?: string
}

/** The role editor ticks these in every new role, by number. */
const everyonesRights: { [Key in PermissionKey]?: number } = {
  colorGet: 81803,
  sizeGet: 81807,
  unitGet: 81811,
}

/**
 * Turns a composed string into a typed key, or undefined if no such key exists.
 */
const known = new Map<string, PermissionKey>(permissionKeys.map(key => [key, key]))

/** Parents stand before their children. */
const menus: Menu[] = []

for (const { label, subjects } of [...product, ...production, ...stock, ...office]) {
  const area = add({ parentId: 0, label })
  for (const subject of subjects) addSubject(area, subject)
}

function addSubject(area: number, subject: Subject) {
  const { label, key, scopes = [] } = subject
  const parentId = add({ parentId: area, label, key, name: `查看${label}` })
  for (const scope of scopes) {
    add({ id: scope.id, parentId, label: scope.label.replace('…', '') })
    // For 商品 the choice 全部 under 查看… is labelled 全部 and named 查看全部商品.
    for (const [key, choice] of entriesOf(scope.choices))
      add({ parentId: scope.id, label: choice, key, name: scope.label.replace('…', choice + label) })
  }
  for (const [key, text] of rightsOf(subject)) {
    const id = everyonesRights[key]
    add({ id, parentId, label: text.replace('…', ''), key, name: text.replace('…', label) })
  }
}

/**
 * Without a fixed number a menu gets its position, so a subject put in earlier shifts the
 * automatic numbers after it.
 */
function add({ id = menus.length + 1, ...menu }: Omit<Menu, 'id'> & { id?: number }) {
  menus.push({ id, ...menu })
  return id
}

function rightsOf({ stem, rights = {}, scopes = [] }: Subject) {
  const texts = new Map<PermissionKey, string>()
  for (const [end, text] of Object.entries(commonRights)) {
    const key = known.get(`${stem}${end}`)
    if (key) texts.set(key, text)
  }
  // Own texts replace common ones for the same key.
  for (const [key, text] of entriesOf(rights)) texts.set(key, text)
  // Scope choices already have a menu; keeping them here would grant one key twice.
  for (const { choices } of scopes) for (const [key] of entriesOf(choices)) texts.delete(key)
  return texts
}

function entriesOf(rights: Rights) {
  return Object.entries(rights) as [PermissionKey, string][]
}

export const permissionMenus: RoleMenu[] = menus.map(({ id, parentId, label }) => ({ id, parentId, label }))

export const permissionRemarkMap = Object.fromEntries(
  menus.flatMap(({ key, name }) => (key ? [[key, name]] : [])),
) as Record<PermissionKey, string>

export function keysOfMenus(menuIds: Iterable<number>): PermissionKey[] {
  const held = new Set(menuIds)
  // The result follows the order of the menus, not that of the given ids; menus without a key add
  // nothing.
  return menus.flatMap(({ id, key }) => (key && held.has(id) ? [key] : []))
}

/** The menus that grant the keys, and all their ancestors. Beside 全部, narrower choices are left out. */
export function menusOfKeys(keys: Iterable<PermissionKey>): number[] {
  const wanted = new Set(keys)
  const granting = menus.filter(({ key }) => key && wanted.has(key))
  const unlimited = new Set(granting.filter(({ label }) => label === '全部').map(({ parentId }) => parentId))
  const chosen = granting.filter(({ parentId, label }) => label === '全部' || !unlimited.has(parentId))
  const held = new Set(chosen.map(({ id }) => id))
  // Going backwards meets children before parents, so one pass reaches the top. The 0 above the
  // areas gets in too, but no menu has that number.
  for (const { id, parentId } of menus.toReversed()) if (held.has(id)) held.add(parentId)
  return menus.map(({ id }) => id).filter(id => held.has(id))
}
