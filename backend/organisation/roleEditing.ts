/*
 * Serves the roles and their editing. A role stores the ids of its menus, which menusIn resolves
 * against permissionMenus both when a role is saved and when it is shown. Updating and deleting
 * pass through editable first, so that built-in roles, those with cid 0, stay as they are.
 */
import {
  addRole,
  deleteRole,
  getRole,
  queryMenuList,
  queryRoleList,
  updateRole,
  type Role,
} from '@/areas/account/roles/roles.api'
import { page } from '../collection'
import { companyId } from '../company'
import { permissionMenus } from '../permissions'
import { refuse, serve } from '../serve'
import { roles, type StoredRole } from './roles'
import { staff } from './staff'

/**
 * Leaves out menuIds, which the detail query gives as whole menus.
 */
const record = ({ id, name, remark, cid }: StoredRole): Role => ({ id, name, remark, cid })
const menusIn = (menuIds: readonly number[]) => permissionMenus.filter(({ id }) => menuIds.includes(id))

function editable(id: number) {
  const role = roles.get(id)
  if (role.cid === 0) refuse('内置角色不能修改或删除')
  return role
}

/** What is stored of a request. */
function fields(name: string, remark: string | undefined, menuIds: readonly number[], except?: number) {
  if (!name) refuse('角色名称不能为空')
  roles.refuseTwin('name', name, '角色名称', except)
  // The menus are filtered and not the request, so ids without a menu drop out and doubles are
  // stored once.
  return { name, remark, menuIds: menusIn(menuIds).map(({ id }) => id) }
}

// Whoever edits staff or names auditors chooses among the roles.
serve(queryRoleList, ({ query }) => page(roles.all().map(record), query))
serve(queryMenuList, () => permissionMenus, { right: 'roleEdit' })
serve(
  getRole,
  ({ body }) => {
    const role = roles.get(body.id)
    return {
      roleInfo: record(role),
      rolePermission: permissionMenus,
      existRolePermission: menusIn(role.menuIds),
    }
  },
  { right: 'roleGet' },
)

serve(
  addRole,
  ({ body: { roleInfo, menuIds } }) => {
    roles.insert({ ...fields(roleInfo.name, roleInfo.remark, menuIds), cid: companyId() })
    return null
  },
  { right: 'roleEdit' },
)

serve(
  updateRole,
  ({ body: { roleInfo, menuIds } }) => {
    const { id } = editable(roleInfo.id)
    // The role's own id goes along, so that it may keep its name.
    roles.update(id, fields(roleInfo.name, roleInfo.remark, menuIds, id))
    return null
  },
  { right: 'roleEdit' },
)

serve(
  deleteRole,
  ({ body }) => {
    const { id, name } = editable(body.id)
    // Deleting a role in use would leave staff with an id that leads nowhere.
    const holders = staff.all().filter(({ roleIds }) => roleIds.includes(id)).length
    if (holders > 0) refuse(`角色「${name}」已分配给 ${holders} 名员工，不能删除`)
    roles.delete(id)
    return null
  },
  { right: 'roleEdit' },
)
