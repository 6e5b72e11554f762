/*
 * Holds the state of the material editor and keeps dependent fields in step. The fields write
 * through a proxy, which stores the value and then rebuilds SKUs, moves prices or has the
 * calculator run, at once for units and after a pause for typed fields. What is calculated goes
 * straight into the reactive material behind the proxy, so it sets off no further round. Before
 * saving, `settle` has to be awaited, or a waiting calculation or check may be missed.
 */
import { showToast } from 'vant'
import { computed, reactive, ref, watch } from 'vue'
import { unitEndpoints } from '@/areas/basedata'
import { FABRIC_TYPE } from '@/common/fabric'
import { getListPriceRange } from '@/common/numberText'
import { fillUntouched } from '@/common/requests/fillUntouched'
import { useDebounce } from '@/kit/widgets/search/useDebounce'
import { alert } from '@/platform/dialogs'
import { useUserStore } from '@/store/user'
import type { Beginning } from './beginnings'
import { TOO_LIGHT } from './materialChecks'
import { noPrices, type MaterialDraft, type Prices } from './materialDraft'
import { fabricTypeOf, followSkuPrice, followUp, isPricedField } from './prices/priceCalculator'
import { mergeSkuRows, skuRows, specIdsOf, type SkuRow } from './skus/skuRows'
import { useTaken } from './fields/useTaken'

const PRICES = Object.keys(noPrices()) as (keyof Prices)[]
const ROLL_WEIGHT = 25

async function unitNamed(wanted: string) {
  const { data } = await unitEndpoints.queryList({ body: { name: wanted }, query: { page: 1, limit: 9999 } })
  // The query may return other names as well, so only an exact match counts; without one the
  // result is undefined.
  return data.list.find(({ name }) => name === wanted)
}

/** A material that is being edited, with all that follows from each field. */
export function useMaterialForm({ draft, skus: firstSkus }: Beginning) {
  const material = reactive(draft) as MaterialDraft
  const skus = ref(firstSkus)
  // Read at each call, so a changed setting applies from the next calculation.
  const places = () => useUserStore().switches.materialDecimal
  const taken = useTaken(material, skus)

  /** By their specs: whoever clears colours or specs, and chooses them anew, finds what had been entered. */
  const former = new Map<string, SkuRow[]>()
  function rebuildSkus() {
    const known = (rows: SkuRow[]) => former.get(specIdsOf(rows).join())
    // The present rows go last: `mergeSkuRows` puts them into a map, where the later of two rows
    // with the same key wins.
    if (skus.value.length)
      former.set(specIdsOf(skus.value).join(), [...(known(skus.value) ?? []), ...skus.value])
    const rows = skuRows(material.colors, material.specs)
    // Rows kept under the same specs come first; for a set of specs not met before, the present
    // rows are carried over.
    skus.value = mergeSkuRows(rows, known(rows) ?? skus.value)
  }

  /** One price for the whole material becomes one for each SKU, or the lowest of these that of the material. */
  function movePrices() {
    if (material.enableSkuPrice) {
      // Copied before the prices of the material are emptied, as they would be lost otherwise.
      for (const sku of skus.value) for (const field of PRICES) sku[field] = material[field]
      return void Object.assign(material, noPrices())
    }
    let isSame = true
    for (const field of PRICES) {
      const { minPrice, maxPrice } = getListPriceRange(skus.value.map(sku => sku[field]))
      material[field] = minPrice
      // One price field that differs among the SKUs is enough for the notice.
      isSame &&= minPrice === maxPrice
    }
    for (const sku of skus.value) Object.assign(sku, noPrices())
    if (!isSame) showToast('单品价格不同，默认取用最低价')
  }

  function follow(field: keyof MaterialDraft) {
    if (field === 'sn' || field === 'barcode') void taken.check(field)
    else if (isPricedField(field) && !followUp(material, skus.value, field, places())) void alert(TOO_LIGHT)
  }
  const followLater = useDebounce(follow)
  let typedLast: keyof MaterialDraft | undefined

  /** What the fields write into: the rest follows, from typed ones once the typing has paused. */
  const form = new Proxy(material, {
    set(_, name, value) {
      const field = name as keyof MaterialDraft
      Object.assign(material, { [field]: value })
      if (field === 'colors' || field === 'specs') rebuildSkus()
      else if (field === 'enableSkuPrice') movePrices()
      else if (field === 'purchaseUnit' || field === 'unit') follow(field)
      else if (field === 'type' && material.type) {
        material.enableFabricType = material.type.enableFabricType ?? 0
        if (material.enableFabricType) material.fabricType ||= FABRIC_TYPE.KNIT
      } else {
        // Another field was typed into before: its waiting calculation runs now, so that the new
        // one does not take its place.
        if (field !== typedLast) followLater.now()
        typedLast = field
        followLater(field)
      }
      // In strict mode, a set trap that returns nothing makes the assignment throw.
      return true
    },
  })

  const isKnit = computed(() => fabricTypeOf(material) === FABRIC_TYPE.KNIT)
  watch(
    isKnit,
    async knit => {
      if (knit) material.rollWeight ||= ROLL_WEIGHT
      // A saved material keeps its units, even when its fabric type changes.
      if (material.id !== undefined) return
      const fill = fillUntouched(form)
      const [bought, used] = await Promise.all([unitNamed(knit ? 'kg' : '米'), unitNamed('米')])
      // The type may have changed again while the units were loading; an answer for the former one
      // is dropped.
      if (knit === isKnit.value) fill({ purchaseUnit: bought, unit: used })
    },
    { flush: 'sync' },
  )
  // The watcher reacts only to changes, so a draft that starts as knit gets its roll weight here.
  if (isKnit.value) material.rollWeight ||= ROLL_WEIGHT

  return {
    form,
    skus,
    messages: taken.messages,
    /** Typed fields wait no longer once they are left. */
    leaveField: followLater.now,
    /** Nothing of what was typed is still to be reckoned or checked. */
    async settle() {
      // This comes first, since it may start the very check whose answer is awaited next.
      followLater.now()
      await taken.answered()
    },

    // Not delayed, and the new price must already be in the SKU, as only its index and field are
    // passed on.
    editSkuPrice: (index: number, field: keyof Prices) =>
      followSkuPrice(material, skus.value, index, field, places()),
    checkSku: (index: number) => {
      const sku = skus.value[index]
      return sku && taken.checkSku(sku)
    },
  }
}
