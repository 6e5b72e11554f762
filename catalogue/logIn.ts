import { login } from '@/api/account.api'
import { connectClient } from '@/api/client'
import { clientHost } from '@/app/clientHost'
import { passwordDigest } from '@/areas/account/login/passwordDigest'
import { useUserStore } from '@/store/user'

/** For parts that are of no use without the back end's records. */
export async function logIn(userName = 'owner') {
  connectClient(clientHost)
  const { data } = await login({ body: { userName, password: passwordDigest('Factory#2027') } })
  const user = useUserStore()
  user.userLoginInfo = data
  await Promise.all([user.GET_USERAUTHS(), user.getAllSysConfig()])
}
