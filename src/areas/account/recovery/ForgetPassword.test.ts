import { useBackend } from '#backend/testing'
import { staff } from '#backend/organisation/staff'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { arrival, useEmptyScreens } from '@/navigation/testing'
import { tap } from '@/platform/testing'
import ForgetPassword from './ForgetPassword.vue'
import { loadImageCode } from './loadImageCode'

useBackend()
useEmptyScreens()
beforeEach(() => void vi.spyOn(console, 'info').mockImplementation(() => {}))

/** The fields of the last form that went to this operation. */
function lastSent(operation: string) {
  const call = vi.mocked(http.request).mock.calls.findLast(([{ url }]) => url?.includes(operation))
  return Object.fromEntries(new URLSearchParams(call?.[0].data as string))
}

async function open() {
  const screen = mount(ForgetPassword, { attachTo: document.body })
  await flushPromises()
  const type = (placeholder: string, text: string) =>
    screen.get(`[placeholder="${placeholder}"]`).setValue(text)
  const submit = async () => {
    await screen.get('form').trigger('submit')
    await flushPromises()
  }
  /** Asks for an SMS code, with the signs of the picture. */
  const ask = async (phone: string) => {
    const drawing = atob(screen.get('img[alt=图片验证码]').attributes('src')?.split(',')[1] ?? '')
    await type('输入手机号码', phone)
    const signs = [...drawing.matchAll(/>(\w)<\/text>/g)].map(([, sign]) => sign).join('')
    await type('输入图片验证码', signs)
    await submit()
    return signs
  }
  return { type, submit, ask }
}

it('proves a foreign number by the SMS and the picture that brought it', async () => {
  staff.insert({ ...staff.get(3), loginName: 'hongkong', phone: '0085291234567' })
  const { type, submit, ask } = await open()
  tap('+86')
  await flushPromises()
  const region = [...document.querySelectorAll<HTMLElement>('.van-cell')]
  region.find(({ textContent }) => textContent?.includes('+852'))?.click()
  const verifyCode = await ask('091234567')
  expect(lastSent('rePassSMSByM')).toMatchObject({ cellphone: '0085291234567' })
  document.querySelector<HTMLElement>('[aria-label=换一张]')?.click()
  await flushPromises()

  for (const [typed, sent] of [
    ['7', '0007'],
    ['123', '0123'],
    ['1234', '1234'],
    ['012345', '012345'],
  ] as const) {
    await type('输入短信验证码', typed)
    await submit()
    expect(lastSent('rePassValiSmsCode')).toEqual({ cellphone: '091234567', verifyCode, smsCode: sent })
  }
})

it.each([{ statusCode: 1 }, { statusCode: 4, message: '不支持的类型' }])(
  'takes the plain picture of a service that answers %o',
  async answer => {
    const picture = 'data:image/png;base64,iVBORw0KGgo='
    vi.mocked(http.request)
      .mockResolvedValueOnce({ headers: {}, data: answer })
      .mockResolvedValueOnce({ headers: {}, data: picture })
    expect(await loadImageCode()).toBe(picture)
    const asked = vi.mocked(http.request).mock.calls.map(([{ params }]) => params)
    expect(asked).toEqual([{ type: 'base64', random: expect.any(Number) }, { random: expect.any(Number) }])
  },
)

it('leads who is not registered to the registration', async () => {
  const { ask } = await open()
  await ask('13900000000')
  tap('确认')
  expect(await arrival()).toMatchObject({ name: 'login', query: { activePage: 'register' } })
})
