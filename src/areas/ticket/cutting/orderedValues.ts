import { showFailToast } from 'vant'
import { computed } from 'vue'
import type { OrderSku } from '@/areas/production'
import { useRemembered } from '@/kit/useRemembered'

type Kind = 'color' | 'size'

export interface OfferedValue {
  id: number
  name: string
  /** Some pieces of it were ordered. */
  isOrdered: boolean
}

const NOUNS = { color: '颜色', size: '尺码' }

function valuesOf(lines: readonly OrderSku[], kind: Kind) {
  const values = new Map<number, OfferedValue>()
  for (const line of lines) {
    const [id = 0, name = ''] =
      kind === 'color' ? [line.colorId, line.colorName] : [line.sizeId, line.sizeName]
    const isOrdered = line.number > 0 || Boolean(values.get(id)?.isOrdered)
    values.set(id, { id, name, isOrdered })
  }
  return [...values.values()]
}

/** Colours and sizes that can be cut; those that nobody has ordered can be hidden, and are warned of. */
export function useOrderedValues(lines: () => readonly OrderSku[]) {
  const showsUnordered = useRemembered('workTicketColorListShowOrderZero', true)
  const all = computed(() => ({ color: valuesOf(lines(), 'color'), size: valuesOf(lines(), 'size') }))
  const offered = (kind: Kind) =>
    computed(() => all.value[kind].filter(({ isOrdered }) => isOrdered || showsUnordered.value))

  /** Tells of chosen values that were not ordered. */
  function warn(kind: Kind, ids: readonly number[]) {
    const names = all.value[kind]
      .filter(({ id, isOrdered }) => !isOrdered && ids.includes(id))
      .map(({ name }) => name)
    if (names.length) showFailToast(`${NOUNS[kind]}“${names.join('、')}”未下单，请确认是否添加错误`)
  }
  return { colors: offered('color'), sizes: offered('size'), showsUnordered, warn }
}
