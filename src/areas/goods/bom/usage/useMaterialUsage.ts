import { showToast } from 'vant'
import { computed, ref, watch } from 'vue'
import type { MaterialInfo, MaterialType } from '@/areas/material'
import type { ChosenSupplier } from '@/areas/partner'
import { named } from '@/common/lists'
import { useRemembered } from '@/kit/useRemembered'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import type { KeyedValue } from '../../record/styleValues'
import type { BomLine } from '../bomLine'
import { materialChoices, newRow, usageFault, usageLines } from './materialChoices'
import {
  averageUsage,
  differsBySize,
  fillSizes,
  priceFromPurchase,
  purchaseFromPrice,
  twinsOf,
  usageRows,
  type UsageRow,
} from './usageRows'

export interface Garment {
  /** All colours, and the sizes that are in use. */
  colors: readonly KeyedValue[]
  sizes: readonly KeyedValue[]
}

const usualSupplier = ({ defaultSupplierId, defaultSupplierName }: MaterialInfo) =>
  named(defaultSupplierId, defaultSupplierName)

const usualType = ({ fabricType, materialTypeId, materialTypeName = '' }: MaterialInfo): MaterialType => ({
  state: 1,
  enableFabricType: Number(fabricType !== undefined),
  id: materialTypeId,
  name: materialTypeName,
})

const beginningOf = (supplier: ReturnType<typeof usualSupplier>, type: MaterialType) => ({
  supplierId: supplier?.id,
  supplierName: supplier?.name,
  materialTypeId: type.id,
  materialTypeName: type.name,
})

/**
 * What one material is used for in a style, as it is being edited. The material itself may be edited meanwhile: nothing
 * that was entered is lost by that.
 */
export function useMaterialUsage(
  material: () => MaterialInfo,
  lines: readonly BomLine[],
  { colors, sizes }: Garment,
) {
  const choices = computed(() => materialChoices(material()))
  const colorsInUse = colors.filter(({ able }) => able)
  const isInUse = ({ goodsColorId }: BomLine) => colorsInUse.some(({ id }) => id === goodsColorId)
  const shown = ref(usageRows(lines.filter(isInUse)))
  /** Of colours that are out of use: the material may no longer come in theirs. */
  const unseen = lines.filter(line => !isInUse(line))

  const supplier = ref(usualSupplier(material()))
  const [first] = lines
  /** As the style has it, which may be another one than the material's own. */
  const type = ref(usualType(first?.materialTypeId ? { ...material(), ...first } : material()))

  function add(color?: KeyedValue) {
    const beginning = beginningOf(supplier.value, type.value)
    shown.value.push(newRow(material(), choices.value, shown.value, sizes, beginning, color))
  }
  if (shown.value.length === 0) colorsInUse.forEach(add)

  const remembered = useRemembered<number>('goodsEditMaterialIsSizeDivisio', 0)
  const isDivided = ref(Boolean(remembered.value) || differsBySize(shown.value, sizes))

  // A size that the style has got since takes as much as the others.
  if (!isDivided.value) for (const row of shown.value) fillSizes(row, sizes, row.avgNumber)

  function divide(isOn: boolean) {
    isDivided.value = isOn
    remembered.value = isOn ? 1 : 0
    const [size] = sizes
    for (const row of shown.value) {
      if (isOn) fillSizes(row, sizes, row.avgNumber)
      else if (size) fillSizes(row, sizes, row[`${size.id}`] ?? row.avgNumber)
    }
  }

  /** One SKU has one supplier and one price throughout. */
  function spreadSupplier(row: UsageRow) {
    const others = twinsOf(shown.value, row).filter(({ supplierId }) => supplierId !== row.supplierId)
    for (const other of others) {
      Object.assign(other, { supplierId: row.supplierId, supplierName: row.supplierName })
    }
    if (others.length > 0) showToast('相同单品物料供应商保持一致')
  }

  function spreadPrice(row: UsageRow) {
    for (const other of twinsOf(shown.value, row)) {
      Object.assign(other, { price: row.price, purchasePrice: row.purchasePrice })
    }
  }

  /** Orders take the price and supplier of a SKU from any of its lines: one out of sight has to say the same. */
  function alike(line: BomLine, entered: readonly BomLine[]): BomLine {
    const twin = entered.find(({ materialSkuId }) => materialSkuId === line.materialSkuId)
    if (!twin) return line
    const { supplierId, supplierName, materialTypeId, materialTypeName } = twin
    const { price, purchasePrice, conversionRate } = twin
    const own = { supplierId, supplierName, materialTypeId, materialTypeName }
    return { ...line, ...own, price, purchasePrice, conversionRate }
  }

  const opened = ref(JSON.stringify(shown.value))
  const hasChanged = computed(() => JSON.stringify(shown.value) !== opened.value)

  // What the style has had before stays; of a new material, all that nobody has changed follows its record.
  watch(material, (now, before) => {
    if (lines.length > 0) return
    const hadChanged = hasChanged.value
    if (supplier.value?.id === before.defaultSupplierId) supplier.value = usualSupplier(now)
    if (type.value.id === before.materialTypeId) type.value = usualType(now)
    function begin(from: MaterialInfo, { colorKey }: UsageRow) {
      const beginning = beginningOf(usualSupplier(from), usualType(from))
      const color = colorsInUse.find(({ id }) => id === colorKey)
      return newRow(from, materialChoices(from), [], sizes, beginning, color)
    }
    for (const row of shown.value) {
      const was = begin(before, row)
      const isUntouched = (field: string) => row[field as keyof UsageRow] === was[field as keyof UsageRow]
      const own = Object.entries(begin(now, row)).filter(([field]) => isUntouched(field))
      Object.assign(row, Object.fromEntries(own))
    }
    if (!hadChanged) opened.value = JSON.stringify(shown.value)
  })

  return {
    choices,
    colorsInUse,
    shown,
    supplier,
    type,
    isDivided,
    divide,
    add: () => add(),
    hasChanged,
    average: computed(() => averageUsage(shown.value, useDefaultConfigStore().materialDecimal)),

    remove(row: UsageRow) {
      shown.value = shown.value.filter(other => other !== row)
    },

    /** Colour of the garment, or colour and spec of the material. */
    choose(row: UsageRow, chosen: Partial<UsageRow>) {
      Object.assign(row, chosen)
      if (chosen.matColor === undefined && chosen.matSpec === undefined) return
      spreadSupplier(row)
      const [twin] = twinsOf(shown.value, row)
      const { price, purchasePrice } = twin ?? choices.value.pricesOf(row) ?? row
      Object.assign(row, { price, purchasePrice })
    },

    chooseSupplier(row: UsageRow, chosen?: ChosenSupplier) {
      Object.assign(row, { supplierId: chosen?.id, supplierName: chosen?.name })
      spreadSupplier(row)
    },
    chooseUsualSupplier(chosen?: ChosenSupplier) {
      supplier.value = chosen && { id: chosen.id, name: chosen.name }
      for (const row of shown.value)
        Object.assign(row, { supplierId: chosen?.id, supplierName: chosen?.name })
      showToast('已同步更新BOM清单供应商')
    },
    chooseType(chosen?: MaterialType) {
      if (!chosen) return
      type.value = chosen
      for (const row of shown.value) {
        Object.assign(row, { materialTypeId: chosen.id, materialTypeName: chosen.name })
      }
      if (shown.value.length > 1) showToast('已同步更新BOM清单物料类型')
    },

    /** One amount for all sizes of all rows. */
    fill(number: number | '') {
      for (const row of shown.value) fillSizes(row, sizes, number)
    },

    /** What follows from a value that was typed into the table. */
    follow(field: string, row: UsageRow | undefined) {
      const changed = row ? [row] : shown.value
      if (field === 'avgNumber') for (const one of changed) fillSizes(one, sizes, one.avgNumber)
      if (!row) return
      if (field === 'conversionRate') {
        for (const one of shown.value) {
          one.conversionRate = row.conversionRate
          priceFromPurchase(one)
        }
      }
      if (field === 'purchasePrice') priceFromPurchase(row)
      if (field === 'price') purchaseFromPrice(row)
      if (field === 'purchasePrice' || field === 'price') spreadPrice(row)
    },

    fault: () => usageFault(material(), choices.value, shown.value),
    lines() {
      const entered = usageLines(material(), choices.value, shown.value, sizes, lines)
      return [...entered, ...unseen.map(line => alike(line, entered))]
    },
  }
}
