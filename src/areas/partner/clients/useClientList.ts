import { useSearchedList } from '@/kit/list/useSearchedList'
import type { NamedClient } from './chosenClient'
import { clientConditions, noClientFilter } from './clientFilter'
import { queryClientList } from './clients.api'

/** Clients by name, category, salesman, state and age. */
export const useClientList = () =>
  useSearchedList(noClientFilter, async ({ page, searchKey: clientName, id }, filter) => {
    const body = { page, pageSize: 20, clientName, ...clientConditions(filter), id }
    const { data } = await queryClientList({ body, hideLoading: true })
    const list = data.list?.map((row): NamedClient => ({ ...row, name: row.clientName }))
    return { data: { ...data, list } }
  })
