import { computed } from 'vue'
import { useRemembered } from '@/kit/useRemembered'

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

/** In what goods are searched for: remembered on this phone, for all lists of goods alike. */
export function useGoodsSearchMethod() {
  const remembered = useRemembered<GoodsSearchMethod>('GOODS_SEARCH_METHOD', DEFAULT)
  return computed({
    get: () => GOODS_SEARCH_METHODS.find(({ val }) => val === remembered.value.val) ?? DEFAULT,
    set: method => (remembered.value = method),
  })
}
