import { computed, reactive, ref } from 'vue'
import { MAXNINEDIGITNUM } from '@/common/constants'
import { accAdd, accMul, accSum } from '@/common/decimals'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import type { MaterialInfo } from '../records/lookUps.api'
import type { MaterialSku } from '../records/materials.api'
import { newLine, priceOf, type MaterialLine, type NewMaterialLine } from './enteredMaterials'
import { skuAxes, type AxisValue, type SkuAxis } from './skuAxes'

export interface QuantityRule {
  /** Quantities may be below 0. */
  allowMinus?: boolean
  /** 0 is a quantity too: what was given, or entered as 0, comes back. */
  keepZero?: boolean
}

interface CountedValue extends AxisValue {
  num: number
  /** Somebody has entered a quantity, if only 0. */
  isShowZero: boolean
}

/**
 * The quantities of one material. They do not depend on its record, which somebody may edit meanwhile: a colour
 * that was added joins them, and nothing that was entered is lost.
 */
export function useMaterialSkus<Line extends MaterialLine>(
  material: () => MaterialInfo,
  given: readonly Line[],
  { allowMinus, keepZero }: QuantityRule = {},
) {
  const before = new Map(given.map(line => [line.materialSkuId, line]))
  const numbers = reactive(new Map(given.map(({ materialSkuId, number }) => [materialSkuId, number])))
  /** For this document alone. */
  const newPrice = ref<number>()

  const skus = computed(() => material().materialSkuDTOList)
  const numberOf = ({ id }: MaterialSku) => numbers.get(id) ?? 0

  function counted({ values, valueOf, name }: SkuAxis) {
    const counts = new Map<number | undefined, Omit<CountedValue, 'id'>>()
    for (const sku of skus.value) {
      const { num = 0, isShowZero = false } = counts.get(valueOf(sku)) ?? {}
      counts.set(valueOf(sku), {
        num: accAdd(num, numberOf(sku)),
        isShowZero: isShowZero || numbers.has(sku.id),
      })
    }
    const offered = values.flatMap((value): CountedValue[] => {
      const count = counts.get(value.id)
      return count ? [{ ...value, ...count }] : []
    })
    return { name, valueOf, values: offered }
  }
  const axes = computed(() => skuAxes(material()).map(counted))

  const chosen = ref<Record<string, number>>({})
  const chosenIn = ({ name, values }: { name: string; values: readonly AxisValue[] }) =>
    values.find(({ id }) => id === chosen.value[name])?.id ?? values[0]?.id

  /** Those that differ in nothing but the last axis. */
  const rows = computed(() => {
    const last = axes.value.at(-1)
    const others = axes.value.slice(0, -1)
    const names = new Map(last?.values.map(({ id, name = '' }) => [id, name]))
    return skus.value
      .filter(sku => others.every(axis => axis.valueOf(sku) === chosenIn(axis)))
      .map(sku => ({ sku, name: names.get(last?.valueOf(sku) ?? 0) ?? '', number: numberOf(sku) }))
  })

  function enter({ id }: MaterialSku, number: number) {
    numbers.set(id, Math.min(MAXNINEDIGITNUM, Math.max(allowMinus ? -MAXNINEDIGITNUM : 0, number)))
  }

  /** What was last entered for all rows in view. */
  const fill = ref(0)
  const stepped = (number: number, by: number) => (by < 0 && number < 1 ? 0 : accAdd(number, by))

  const total = computed(() => accSum(skus.value.map(numberOf)))
  const cost = computed(() => {
    const places = useDefaultConfigStore().materialDecimal
    const priceIn = (sku: MaterialSku) =>
      newPrice.value ?? before.get(sku.id)?.price ?? priceOf(material(), sku) ?? 0
    return accSum(skus.value.map(sku => accMul(numberOf(sku), priceIn(sku), places)))
  })

  return {
    axes,
    chosenIn,
    choose({ name }: { name: string }, id: number | undefined) {
      chosen.value = { ...chosen.value, [name]: id ?? 0 }
      fill.value = 0
    },
    rows,
    enter,
    step: (sku: MaterialSku, by: number) => enter(sku, accAdd(numberOf(sku), by)),
    fill,
    fillWith(number: number) {
      fill.value = number
      for (const { sku } of rows.value) enter(sku, number)
    },
    fillBy(step: number) {
      fill.value = stepped(fill.value, step)
      for (const { sku, number } of rows.value) enter(sku, stepped(number, step))
    },
    newPrice,
    total,
    cost,
    isChanged: computed(() => {
      const unset = keepZero ? undefined : 0
      return (
        newPrice.value !== undefined ||
        [...numbers].some(([id, number]) => number !== (before.get(id)?.number ?? unset))
      )
    }),

    /** Lines that were there before, then new ones. Those of SKUs that are not offered any more stay as they are. */
    lines(): (Line | NewMaterialLine)[] {
      const price = newPrice.value
      const changed = price === undefined ? {} : { price, newPrice: price }
      const offered = new Set(skus.value.map(({ id }) => id))
      const kept = given.map(line =>
        offered.has(line.materialSkuId)
          ? { ...line, number: numbers.get(line.materialSkuId) ?? 0, ...changed }
          : line,
      )
      const added = skus.value
        .filter(({ id }) => numbers.has(id) && !before.has(id))
        .map(sku => ({ ...newLine(material(), sku, numberOf(sku)), ...changed }))
      return [...kept, ...added].filter(({ number }) => number || keepZero)
    },
  }
}
