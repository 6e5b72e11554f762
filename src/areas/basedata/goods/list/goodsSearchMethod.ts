/*
 * Keeps the chosen way of searching goods in local storage and hands each list a ref that follows
 * it.
 */
import { onActivated, ref, watch } from 'vue'

export interface GoodsSearchMethod {
  val: 'default' | 'goodsSn'
  text: string
  placeholder: string
}

const DEFAULT: GoodsSearchMethod = { val: 'default', text: '默认', placeholder: '搜索名称/货号/条码' }
export const GOODS_SEARCH_METHODS = [
  DEFAULT,
  { val: 'goodsSn', text: '货号', placeholder: '搜索货号' },
] as const satisfies GoodsSearchMethod[]

const KEY = 'GOODS_SEARCH_METHOD'

function remembered(): GoodsSearchMethod {
  const stored = localStorage.getItem(KEY) ?? ''
  // Looks for the quoted `val` instead of parsing, so a damaged text cannot throw:
  // `{"val":"goodsSn"}` contains `"goodsSn"` and matches, while an empty text falls back to the
  // default.
  return GOODS_SEARCH_METHODS.find(({ val }) => stored.includes(`"${val}"`)) ?? DEFAULT
}

/** In what goods are searched for: remembered on this phone, for all lists of goods alike. */
export function useGoodsSearchMethod() {
  const method = ref(remembered())
  // A page kept alive is not set up again, so it rereads what another list may have stored
  // meanwhile.
  onActivated(() => (method.value = remembered()))
  watch(method, chosen => localStorage.setItem(KEY, JSON.stringify(chosen)))
  return method
}
