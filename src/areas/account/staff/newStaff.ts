import type { StaffInfo } from '../organisation.api'

/** What the server wants of a staff member, as an empty form has it. */
export const newStaff = (): Omit<StaffInfo, 'id'> => ({
  name: '',
  loginName: '',
  phone: '',
  workSn: '',
  bankCard: '',
  departmentId: 0,
  departmentName: '',
  positionId: '',
  positionName: '',
  status: 1,
  remark: '',
})
