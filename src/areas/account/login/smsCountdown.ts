import { onScopeDispose, ref } from 'vue'

const SECONDS = 60

interface Texts {
  left: (seconds: number) => string
  /** Once the countdown has run out. */
  again: string
}

/** The text of the link that sends an SMS code, and whether it has to wait. */
export function useSmsCountdown(texts: Texts) {
  const text = ref('获取验证码')
  const running = ref(false)
  let timer = 0

  function stop() {
    clearInterval(timer)
    running.value = false
    text.value = texts.again
  }

  function start() {
    let left = SECONDS
    running.value = true
    text.value = `${SECONDS}秒后重新获取`
    timer = window.setInterval(() => {
      left -= 1
      if (left < 0) stop()
      else text.value = texts.left(left)
    }, 1000)
  }

  onScopeDispose(() => clearInterval(timer))
  return { text, running, start }
}
