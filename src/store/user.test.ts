/*
 * Checks the user store against transport answers that are queued by hand: which failed loads it
 * notes and asks for again, that a load without an answer holds nobody up, and which company
 * fields a new answer clears. Each test first gives the store a token, because the loads return at
 * once without one.
 */
import { useBackend } from '#backend/testing'
import { expect, it, vi } from 'vitest'
import { answersHere } from '@/api/client'
import { http } from '@/api/transport'
import { useUserStore } from './user'

useBackend()

it('asks again for what the network has lost of a login, and not for what was refused', async () => {
  const user = useUserStore()
  user.userLoginInfo = { token: 'T' }
  // The answers are used up in the order of the calls below: a network error for the first, a
  // refusal for the second, a 503 for the third. Reordering those calls would change what is
  // missing.
  vi.mocked(http.request)
    .mockRejectedValueOnce(Object.assign(new Error('Network Error'), { isAxiosError: true, request: {} }))
    .mockResolvedValueOnce({ headers: {}, data: { status: 400 } })
    // A gateway speaks like the service.
    .mockRejectedValueOnce(
      Object.assign(new Error('503'), {
        isAxiosError: true,
        response: { status: 503, data: { status: 503 } },
      }),
    )
  await user.getAllSysConfig()
  await user.getFlowConfigList()
  await user.getThirdparty()
  expect(user.missing).toEqual(['getAllSysConfig', 'getThirdparty'])

  user.loadMissing()
  // `loadMissing` gives no promise to wait for, so the list is polled.
  await vi.waitFor(() => expect(user.sysConfigList).not.toEqual([]))
})

it('keeps no form waiting for a part of the login that hangs', async () => {
  const user = useUserStore()
  user.userLoginInfo = { token: 'T' }
  vi.mocked(http.request).mockReturnValueOnce(new Promise(() => {}))
  void user.getThirdparty()
  expect(await answersHere(100)).toBe(true)
})

it('forgets what the company has emptied, so that nobody saves it again', async () => {
  const user = useUserStore()
  user.userLoginInfo = { token: 'T' }
  user.companyInfo = { name: '锦程', phone: '0769-81234567', address: '虎门' }
  // The phone comes as null and the address not at all; both have to end as undefined.
  const data = { companyInfo: { name: '锦程', phone: null }, permissions: [], permissionRemarkMap: {} }
  vi.mocked(http.request).mockResolvedValueOnce({ headers: {}, data: { status: 200, data } })
  await user.GET_USERAUTHS()
  expect(user.companyInfo).toMatchObject({ name: '锦程', phone: undefined, address: undefined })

  user.companyInfo.phone = '0769-81234567'
  // Without `companyInfo` in the answer the company stays as it was.
  const rights = { permissions: [], permissionRemarkMap: {} }
  vi.mocked(http.request).mockResolvedValueOnce({ headers: {}, data: { status: 200, data: rights } })
  await user.GET_USERAUTHS()
  expect(user.companyInfo.phone).toBe('0769-81234567')
})
