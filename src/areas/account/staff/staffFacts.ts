import type { StaffInfo } from '../organisation.api'

/** What a row tells of a staff member, beside name and phone. */
export const STAFF_FACTS = {
  loginName: '登录账号',
  workSn: '工号',
  departmentName: '部门',
  positionName: '岗位',
} as const satisfies Partial<Record<keyof StaffInfo, string>>

export type StaffFact = keyof typeof STAFF_FACTS
