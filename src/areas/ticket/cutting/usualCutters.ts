import { orNothing } from '@/api/orNothing'
import { queryStaffList, type ChosenStaff } from '@/areas/account'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'

/** Who cut last, else the user himself. Whoever has left since earns nothing by the next cut. */
export async function usualCutters(): Promise<ChosenStaff[]> {
  const { ids, names } = useDefaultConfigStore().GET_DEFAULT_STAFF()
  const nameList = names.split('、')
  const query = { page: 1, limit: 1 }
  const found = await Promise.all(
    ids.map(id => orNothing(queryStaffList, { body: { status: 1, id }, query })),
  )
  const staying = ids
    .map((id, index) => ({ id, name: nameList[index] ?? '' }))
    .filter((_, index) => found[index]?.list.length !== 0)
  const { id = 0, name = '' } = useUserStore().userLoginInfo
  return staying.length > 0 ? staying : [{ id, name }]
}
