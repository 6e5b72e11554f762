import { usePagedList } from '@/kit/list/usePagedList'
import { queryRoleList } from './roles.api'

export const useRoleList = () =>
  usePagedList(page => queryRoleList({ body: {}, query: { page, limit: 20 }, hideLoading: true }))
