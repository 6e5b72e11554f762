import { onBeforeUnmount, ref, type Ref } from 'vue'
import { router } from '@/navigation/router'
import { isOpened } from '@/navigation/visits'
import { useUserStore } from '@/store/user'

const left = new Map<string, unknown>()

/** What whoever goes back to a screen finds as he has left it, though the screen is built anew. */
export function useKept<Value>(of: string, begin: Value) {
  // Nothing of one user reaches the next.
  const name = `${useUserStore().userLoginInfo.id} ${of}`
  const isReturn = !isOpened(router.currentRoute.value) && left.has(name)
  const value = ref(isReturn ? left.get(name) : begin) as Ref<Value>
  onBeforeUnmount(() => left.set(name, value.value))
  return value
}
