/*
 * Runs `useMaterialUsage` against materials of the mock backend: lines go in, rows are edited, and
 * lines come out. The tests cover how rows are first filled, what happens to colours and sizes out
 * of use, how prices stay in step across rows of one SKU, and which faults are told. Most of them
 * open a first editor only to get realistic lines for a second one.
 */
import { materials } from '#backend/material/materials'
import { materialDetail } from '#backend/material/rows'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import type { MaterialInfo } from '@/areas/material'
import { useUserStore } from '@/store/user'
import type { BomLine } from '../bomLine'
import { useMaterialUsage } from './useMaterialUsage'

// Stored settings must not pass from one test to the next, and the base price needs its number of
// decimals from the configuration.
beforeEach(() => {
  localStorage.clear()
  useUserStore().sysConfigList = [{ configKey: 'materialDecimal', configValue: '2' }]
})

const infoOf = (id: number): MaterialInfo => ({ ...materialDetail(materials.get(id)), totalStoredNumber: 0 })
/** In the colours 香芋紫 and 黑色, woven, at ￥12.50 a metre. */
const SATIN = 8
/** 11 and 15 mm, sold in packs of a hundred. */
const BUTTON = 23
/** Of one kind only. */
const THREAD = 29

/**
 * 米白 is out of use: no row begins with it, but given lines may still name it.
 */
const colors = [
  { id: 1, name: '黑色', able: true },
  { id: 2, name: '浅香芋紫', able: true },
  { id: 3, name: '米白', able: false },
]
const sizes = [
  { id: 4, name: 'S', able: true },
  { id: 5, name: 'M', able: true },
]
/**
 * The composable is called within the setup of a mounted component, where it can register watchers
 * and hooks. `held` carries its result out, and a test that passes its own `info` ref can change
 * the material later.
 */
function open(id: number, lines: BomLine[] = [], info = ref(infoOf(id))) {
  const edit = () => useMaterialUsage(() => info.value, lines, { colors, sizes })
  const held: ReturnType<typeof edit>[] = []
  mount({ setup: () => (held.push(edit()), () => null) })
  return held[0] ?? edit()
}
/**
 * The four fields that tell lines apart, as one text, so that failures are easy to read.
 */
const short = ({ proColor, matColor, proSize, number }: BomLine) =>
  [proColor, matColor, proSize, number].join(' ')

// Two colours in use times two sizes make four lines. 浅香芋紫 contains 香芋紫 and so gets that colour.
it('begins with each colour in use, and the colour of the material that is called like it', () => {
  const usage = open(SATIN)
  usage.fill(1.2)
  expect(usage.lines().map(short)).toEqual([
    '黑色 黑色 S 1.2',
    '黑色 黑色 M 1.2',
    '浅香芋紫 香芋紫 S 1.2',
    '浅香芋紫 香芋紫 M 1.2',
  ])
  // 1.2 metres at 12.50 cost 15.
  expect(usage.average.value).toEqual({ number: 1.2, cost: 15 })
})

it('prefers the colour of the material that has the very name', () => {
  const info = infoOf(SATIN)
  // Black is renamed, so the material has both 香芋紫, which is merely similar, and the exact 浅香芋紫.
  // The black garment then finds no match and stays empty.
  const materialSkuDTOList = info.materialSkuDTOList.map(sku =>
    sku.colorName === '黑色' ? { ...sku, colorName: '浅香芋紫' } : sku,
  )
  const { shown } = open(SATIN, [], ref({ ...info, materialSkuDTOList }))
  expect(shown.value.map(({ matColor }) => matColor)).toEqual(['', '浅香芋紫'])
})

it('hands back what it was given, also of colours that are out of use, and what is lost of the material', () => {
  const first = open(SATIN)
  first.fill(1.2)
  const lines = first.lines().map(line => ({ ...line, materialLossRate: 5 }))
  // The material no longer comes in that colour either.
  const gone = { goodsColorId: 3, proColor: '米白', materialSkuId: 899, matColor: '米白' }
  // A colour out of use with a SKU that the material lacks: the worst case for lines that must
  // come back unchanged.
  const unused = lines.slice(0, 2).map(line => ({ ...line, ...gone, number: 3 }))
  const again = open(SATIN, [...lines, ...unused])
  // Only the rows of colours in use are shown, and the hidden ones do not raise a fault.
  expect(again.shown.value).toHaveLength(2)
  expect(again.fault()).toBeUndefined()
  expect(again.lines()).toEqual([...lines, ...unused])
})

it('keeps one price for a SKU, also in colours that are out of use', () => {
  const first = open(THREAD).lines()
  const unused = first.slice(0, 2).map(line => ({ ...line, goodsColorId: 3, proColor: '米白' }))
  // The hidden lines come first here, so a price taken from or written to the shown rows alone
  // would leave two prices in the set.
  const usage = open(THREAD, [...unused, ...first])
  const [black] = usage.shown.value
  if (!black) return
  black.price = 2.5
  usage.follow('price', black)
  expect(new Set(usage.lines().map(({ price }) => price))).toEqual(new Set([2.5]))
})

// Only S is given; M is in use but has no lines, and takes over the amount of S.
it('takes as much for a size that has come since', () => {
  const first = open(SATIN)
  first.fill(1.2)
  const small = first.lines().filter(({ proSize }) => proSize === 'S')
  expect(open(SATIN, small).lines().map(short)).toEqual(first.lines().map(short))
})

it('leaves to one size what no other size takes', () => {
  const first = open(SATIN)
  first.fill(1)
  // Keeps black in S and 香芋紫 in M only. Each size is known from one of the colours, so the gaps
  // are real and must not be filled.
  const lines = first.lines().filter(({ matColor, proSize }) => (matColor === '黑色') === (proSize === 'S'))
  expect(open(SATIN, lines).lines()).toEqual(lines)
})

it('takes one amount for all sizes where a colour has come after a size went out of use', () => {
  const first = open(SATIN)
  first.fill(1.2)
  const lines = first.lines()
  // Size 6 has a line for one colour only. That gap must not count as a different amount.
  const unused = lines.slice(0, 1).map(line => ({ ...line, goodsSizeId: 6 }))
  expect(open(SATIN, [...lines, ...unused]).isDivided.value).toBe(false)
})

// Two colours in three sizes, one of them out of use, give six lines, and the new amount has to
// reach all of them.
it('gives one amount to all sizes, also to those that are out of use', () => {
  const first = open(SATIN)
  first.fill(1.2)
  const lines = first.lines()
  const unused = lines.filter(({ proSize }) => proSize === 'S').map(line => ({ ...line, goodsSizeId: 6 }))
  const usage = open(SATIN, [...lines, ...unused])
  usage.fill(1.5)
  expect(usage.lines().map(({ number }) => number)).toEqual([1.5, 1.5, 1.5, 1.5, 1.5, 1.5])
})

it('has the type that the style gives the material, else its own', () => {
  const lines = open(SATIN).lines()
  const typeOf = (own: Partial<BomLine>) =>
    open(
      SATIN,
      lines.map(line => ({ ...line, ...own })),
    ).type.value.name
  // The type on the line wins over the material's own, which only fills in where the line has
  // none.
  expect(typeOf({ materialTypeId: 2, materialTypeName: '辅料' })).toBe('辅料')
  expect(typeOf({ materialTypeId: undefined, materialTypeName: undefined })).toBe(
    infoOf(SATIN).materialTypeName,
  )
})

it('keeps what was entered while the material gets a colour and a price', async () => {
  const whole = infoOf(SATIN)
  // Starts with a material that lacks the black colour and has no price, as if both were added
  // while the editor is open.
  const info = ref<MaterialInfo>({
    ...whole,
    price: 0,
    materialSkuDTOList: whole.materialSkuDTOList.filter(({ colorName }) => colorName === '香芋紫'),
  })
  const [usage, untouched] = [open(SATIN, [], info), open(SATIN, [], info)]
  usage.fill(1.2)
  info.value = whole
  // Watchers on the material run after the current tick, so the result can be checked only then.
  await nextTick()
  // New data of the material is no change by the user; only the entered amount is.
  expect([usage.hasChanged.value, untouched.hasChanged.value]).toEqual([true, false])
  expect(usage.lines().map(short)).toEqual([
    '黑色 黑色 S 1.2',
    '黑色 黑色 M 1.2',
    '浅香芋紫 香芋紫 S 1.2',
    '浅香芋紫 香芋紫 M 1.2',
  ])
  expect(usage.average.value.cost).toBe(15)
})

it('shows the sizes apart as soon as they take different amounts', () => {
  const usage = open(SATIN)
  const [row] = usage.shown.value
  if (!row) return
  usage.divide(true)
  // Amounts are stored under the size ids, 4 for S and 5 for M.
  Object.assign(row, { 4: 1.2, 5: 1.5 })
  const lines = usage.lines()
  // Without the stored setting, the second editor has to tell from the amounts alone that sizes
  // differ.
  localStorage.clear()
  const again = open(SATIN, lines)
  expect(again.isDivided.value).toBe(true)
  // Back to one amount: that of the first size.
  again.divide(false)
  // The 1.5 of the second size gives way to 1.2. The other colour never had an amount and stays
  // empty.
  expect(again.lines().map(({ number }) => number)).toEqual([1.2, 1.2, '', ''])
})

it('keeps prices of base and purchase unit together, for all rows of one SKU', () => {
  const usage = open(BUTTON)
  const [black, purple] = usage.shown.value
  if (!black || !purple) return
  // The spec completes the SKU, and with it come the prices: 0.08 apiece and 8 for a pack of 100.
  for (const row of [black, purple]) usage.choose(row, { matSpec: '15mm' })
  expect(black).toMatchObject({ price: 0.08, purchasePrice: 8, conversionRate: 100 })
  black.purchasePrice = 9.99
  usage.follow('purchasePrice', black)
  // 9.99 / 100 = 0.0999, and the other row of the same SKU follows.
  expect(purple).toMatchObject({ price: 0.0999, purchasePrice: 9.99 })
  black.conversionRate = 0
  usage.follow('conversionRate', black)
  // A rate of 0 is kept as typed but counts as 1, so the base price equals the purchase price; the
  // line then gets the 1.
  expect(purple).toMatchObject({ price: 9.99, conversionRate: 0 })
  expect(usage.lines()[0]).toMatchObject({ conversionRate: 1 })

  usage.chooseSupplier(black, { id: 24, name: '诚信包装' })
  expect(purple.supplierId).toBe(24)
})

// The thread has a single colour and spec, so the added row names its SKU at once and finds its
// twins.
it('gives a further row the price and supplier that its SKU has in the others', () => {
  const usage = open(THREAD)
  const [black] = usage.shown.value
  if (!black) return
  black.price = 2.5
  usage.follow('price', black)
  usage.chooseSupplier(black, { id: 24, name: '诚信包装' })
  usage.add()
  // The purchase price is also 2.5, as one purchase unit is one base unit here.
  expect(usage.shown.value.at(-1)).toMatchObject({ price: 2.5, purchasePrice: 2.5, supplierId: 24 })
})

it('says what is missing before it hands anything back', () => {
  const usage = open(BUTTON)
  // The colours are found by name, but with two specs to choose from none is preset.
  expect(usage.fault()).toBe('请选择物料规格！')
  for (const row of usage.shown.value) usage.choose(row, { matSpec: '15mm' })
  usage.add()
  expect(usage.fault()).toBe('请选择成品颜色！')
  const added = usage.shown.value.at(-1)
  // There is no 12 mm button, so every field is filled in and still no SKU matches.
  if (added) usage.choose(added, { proColor: '黑色', colorKey: 1, matSpec: '12mm' })
  expect(usage.fault()).toBe('物料“树脂钮”颜色或规格发生变化，请重新选择物料颜色或规格！')
})

it('adds up rows that say the same', () => {
  const usage = open(SATIN)
  usage.fill(1)
  usage.add()
  const added = usage.shown.value.at(-1)
  // Same colour, SKU, part and post-process as the first row, so 0.1 and 0.2 are added to its 1 in
  // each size.
  if (added) usage.choose(added, { proColor: '黑色', colorKey: 1, matColor: '黑色', 4: 0.1, 5: 0.2 })
  expect(usage.lines().map(short)).toEqual([
    '黑色 黑色 S 1.1',
    '黑色 黑色 M 1.2',
    '浅香芋紫 香芋紫 S 1',
    '浅香芋紫 香芋紫 M 1',
  ])
})
