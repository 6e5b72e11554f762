/*
 * Logs the catalogue in as a fixed user. The client is connected before login uses it, and the
 * login data are stored before rights and settings are loaded.
 */
import { login } from '@/api/account.api'
import { connectClient } from '@/api/client'
import { clientHost } from '@/app/clientHost'
import { passwordDigest } from '@/areas/account/login/passwordDigest'
import { useUserStore } from '@/store/user'

export async function logIn() {
  connectClient(clientHost)
  const { data } = await login({ body: { userName: 'owner', password: passwordDigest('Factory#2027') } })
  const user = useUserStore()
  user.userLoginInfo = data
  await Promise.all([user.GET_USERAUTHS(), user.getAllSysConfig()])
}
