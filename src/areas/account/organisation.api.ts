import { command, endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export interface StaffInfo {
  id: number
  name: string
  loginName: string
  phone?: string
  workSn?: string
  bankCard?: string
  departmentId?: number
  departmentName?: string
  positionId?: number | ''
  positionName?: string
  /** 1 enabled, 0 disabled. */
  status: number
  remark?: string
  accountType?: number
  /** The WeChat follower bound to this staff member. */
  assistantId?: number | string
  assistantNickname?: string
}

export interface Department {
  id: number
  /** 0 for a department directly under the company. */
  pid: number
  pname?: string
  name: string
  remark?: string
  showOrder?: number
}

export interface OrganizationNode {
  departmentId: number
  departmentName: string
  /** Staff in the department. */
  personalNumber: number
  floor: number
  childList: OrganizationNode[]
}

interface StaffFilter {
  status?: number
  searchKey?: string
  departmentId?: number
  id?: number
}

export const queryStaffList = endpoint<PagedList<StaffInfo>, StaffFilter, Paging>('account/user/queryList')

/** As digests; they go to the server with a new staff member only, whatever it sends along later. */
interface Passwords {
  password: string
  confirmPassword: string
}

export const getStaff = endpoint<
  { userInfo: StaffInfo & Partial<Passwords>; roleIds?: number[] },
  { id: number }
>('account/user/get')

type NewStaff = Omit<StaffInfo, 'id'> & Passwords & { roleIds: number[] }

export const insertStaff = endpoint<{ id: number }, NewStaff>('account/user/insert', { changes: true })
export const updateStaff = command<StaffInfo & { roleIds: number[] }>('account/user/update')

export const queryDepartmentList = endpoint<{ list: Department[] }, object>('account/department/queryList')
export const getDepartment = endpoint<Department, { id: number }>('account/department/get')
export const insertDepartment = command<Omit<Department, 'id'>>('account/department/insert')
export const updateDepartment = command<Department>('account/department/update')
export const deleteDepartment = command<{ id: number }>('account/department/delete')

export const queryOrganization = endpoint<
  { companyName: string; personalSum: number; organizationDTOList: OrganizationNode[] },
  object
>('account/organization/queryList')
export const getOrganization = endpoint<{ list: StaffInfo[] }, { departmentId: number }>(
  'account/organization/get',
)

export const getWxUserQrCodeTicket = endpoint<
  { qrCodeUrl: string },
  void,
  { qrCodeType: 0; scenesParamStr: string }
>('user/getWxUserQrCodeTicket')
export const cancelUserAssistant = command<void, { userId: number; assistantId: number | string }>(
  'user/cancelUserAssistant',
)
