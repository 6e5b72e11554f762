import { eachOffered } from '@/api/stillOffered'
import { staffNow, type ChosenStaff } from '@/areas/account'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import { useUserStore } from '@/store/user'

/** Who cut last, else the user himself. Whoever has left since earns nothing by the next cut. */
export async function usualCutters(): Promise<ChosenStaff[]> {
  const { ids, names } = useDefaultConfigStore().GET_DEFAULT_STAFF()
  const nameList = names.split('、')
  const last = ids.map((id, index) => ({ id, name: nameList[index] ?? '' }))
  const staying = await eachOffered(last, staffNow)
  const { id = 0, name = '' } = useUserStore().userLoginInfo
  return staying.length > 0 ? staying : [{ id, name }]
}
