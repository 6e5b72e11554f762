import { computed, onScopeDispose, ref } from 'vue'
import { useOnce } from '@/kit/useOnce'
import type { PhoneNumber } from '../phone/phoneNumber'

const SECONDS = 60

interface Options {
  /** Sends a code, and what has been typed so far; true once it is on its way. */
  request: (typed: string) => Promise<boolean>
  /** The text of the link while the user has to wait. */
  left: (seconds: number) => string
  /** Its text once he may ask again. */
  again: string
}

/** The code that an SMS brings to a phone, and the link that asks for one. */
export function useSmsCode(phone: PhoneNumber, { request, left, again }: Options) {
  const code = ref('')
  const linkText = ref('获取验证码')
  const isWaiting = ref(false)
  let timer = 0
  onScopeDispose(() => clearInterval(timer))

  function wait() {
    let seconds = SECONDS
    isWaiting.value = true
    linkText.value = `${SECONDS}秒后重新获取`
    timer = window.setInterval(() => {
      seconds -= 1
      linkText.value = seconds < 0 ? again : left(seconds)
      if (seconds >= 0) return
      clearInterval(timer)
      isWaiting.value = false
    }, 1000)
  }

  const { busy, once } = useOnce()
  const canSend = computed(() => phone.isValid() && !isWaiting.value && !busy.value)
  async function send() {
    if (canSend.value) await once(async () => (await request(code.value)) && wait())
  }

  return { code, linkText, canSend, send }
}

export type SmsCode = ReturnType<typeof useSmsCode>
