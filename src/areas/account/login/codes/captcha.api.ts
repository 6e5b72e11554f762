import type { CaptchaPass } from '@/api/account.api'
import { accountEndpoint } from '@/api/endpoint'

interface Slide {
  appKey: string
  scene: string
  /** Where the handle was, in pixels, and when, in milliseconds. */
  track: [x: number, time: number][]
}

export const checkSlide = accountEndpoint<Pick<CaptchaPass, 'sessionId' | 'sig' | 'token'>, Slide>(
  'captcha/slide',
  {
    server: 'captchaServer',
    form: false,
    always: { hideLoading: true, noErrorToast: true },
  },
)
