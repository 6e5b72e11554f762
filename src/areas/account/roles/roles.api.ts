import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface Role {
  id: number
  name: string
  remark?: string
  /** 0 marks a built-in role that nobody may change. */
  cid?: number
}

/** One entry of the flat list of permission menus that roles are made of. */
export interface RoleMenu {
  id: number
  /** 0 for a top-level menu. */
  parentId: number
  label: string
}

type RoleFields = Pick<Role, 'name' | 'remark'>

export const queryRoleList = endpoint<PagedList<Role>, object, Paging>('account/role/queryList')
export const queryMenuList = endpoint<RoleMenu[]>('account/menu/list')
export const getRole = endpoint<
  {
    roleInfo: Role
    rolePermission: RoleMenu[]
    /** A role without rights may have none. */
    existRolePermission?: RoleMenu[]
  },
  { id: number }
>('account/role/get')
export const addRole = command<{ menuIds: number[]; roleInfo: RoleFields }>('account/role/add')
export const updateRole = command<{ menuIds: number[]; roleInfo: RoleFields & { id: number } }>(
  'account/role/update',
)
export const deleteRole = command<{ id: number }>('account/role/delete')
