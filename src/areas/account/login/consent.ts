import { ref } from 'vue'
import { useUserStore } from '@/store/user'

/** The consent to terms and privacy policy, without which nothing is sent. */
export function useConsent() {
  const user = useUserStore()
  const agreed = ref(false)
  const asking = ref(false)
  let waiting: (() => void) | undefined

  /** At the very first start the agreement opens by itself. */
  function askAtFirstStart() {
    asking.value = !user.isUsedApp && !agreed.value
  }

  /** Runs the action once there is consent. */
  function withConsent(action: () => void) {
    if (agreed.value) return action()
    waiting = action
    asking.value = true
  }

  function answer(yes: boolean) {
    const action = waiting
    waiting = undefined
    asking.value = false
    if (!yes) return
    user.isUsedApp = true
    if (!action) return
    agreed.value = true
    action()
  }

  return { agreed, asking, askAtFirstStart, withConsent, answer }
}
