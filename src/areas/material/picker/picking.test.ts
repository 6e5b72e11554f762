/*
 * Runs the screens that pick materials against a test backend: the sheet with the SKUs of one
 * material, the list that gathers a selection over several materials, and the list of a stock
 * check. Tests mount a screen, type or step numbers in its sheet, tap the button that confirms,
 * and read the lines from the emitted event. Most helpers are shared, and so is the onBack mock.
 * Screens are attached to the document, because taps go to buttons by their text rather than
 * through the wrapper.
 */
import { materials, materialSkus, materialSkusOf } from '#backend/material/materials'
import { materialCounts } from '#backend/material/stockChecks'
import { useBackend } from '#backend/testing'
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { typeKeys } from '@/kit/fields/testing'
import { pressBackOnScreen } from '@/navigation/useBackKey'
import { settled, tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import type { MaterialLine, NewMaterialLine } from './enteredMaterials'
import MaterialCountSelect from './MaterialCountSelect.vue'
import MaterialQuantitySelect from './MaterialQuantitySelect.vue'
import MaterialSkuForm from './MaterialSkuForm.vue'
import MaterialSkuSelect from './MaterialSkuSelect.vue'

useBackend('materialCostPriceGet', 'materialEdit')
beforeEach(() => {
  useUserStore().permissions = ['materialCostPriceGet', 'materialEdit']
})

const ZIPPERS = 19
const HIDDEN_ZIPPER = 20
/**
 * The ids of the first two SKUs, in the order in which the sheet shows their rows.
 */
const [short, long] = materialSkusOf(ZIPPERS).map(({ id }) => id)
const [single] = materialSkusOf(HIDDEN_ZIPPER).map(({ id }) => id)

/** A line of a document with something of its own. */
interface Line extends MaterialLine {
  /**
   * No part of MaterialLine: a test that finds it again knows that the line came back whole.
   */
  remark?: string
}
const line = (materialId: number, materialSkuId = 0, number = 0, remark?: string): Line => ({
  materialId,
  materialSkuId,
  number,
  remark,
})
/**
 * The third value tells where a line comes from: a new one has a sku and gives the material's
 * name, one that was handed in gives its remark.
 */
const facts = (lines: (Line | NewMaterialLine)[]) =>
  lines.map(line => [line.materialSkuId, line.number, 'sku' in line ? line.sku.materialName : line.remark])

/** The field over all rows is the first, the rows follow. */
const type = (form: VueWrapper, field: number, text: string) => typeKeys(form.findAll('input')[field], text)
/**
 * Buttons are counted like the fields: 0 moves all rows, 1 the first row, 2 the second.
 */
const step = (form: VueWrapper, field: number, way: '增加' | '减少') =>
  form.findAll(`[aria-label=${way}]`)[field]?.trigger('click')

async function openSkus(props: { lines?: Line[]; keepZero?: boolean; allowMinus?: boolean }) {
  const select = mount(MaterialSkuSelect, {
    props: { modelValue: true, materialId: ZIPPERS, storehouseId: 1, ...props },
    attachTo: document.body,
  })
  await flushPromises()
  const confirmed = () => {
    tap('确认')
    // Reads the first confirm event only. Without one the defaults give an empty list instead of
    // an error.
    const [[lines = []] = []] = select.emitted<[(Line | NewMaterialLine)[]]>('confirm') ?? []
    return lines
  }
  return { select, form: select.findComponent(MaterialSkuForm), confirmed }
}

it('takes four decimals, stops at 0, and moves all rows from where they stand', async () => {
  const { form, confirmed } = await openSkus({})
  // The fifth decimal is cut off, not rounded: 2.71859 becomes 2.7185, where rounding would give
  // 2.7186.
  await type(form, 1, '2.71859')
  await type(form, 2, '1')
  // All rows go down by 1, to 1.7185 and 0. The next step leaves the second row at 0, and the last
  // one lifts both, to 2.7185 and 1.
  await step(form, 0, '减少')
  await step(form, 2, '减少')
  await step(form, 0, '增加')
  expect(facts(confirmed())).toEqual([
    [short, 2.7185, '5号尼龙拉链'],
    [long, 1, '5号尼龙拉链'],
  ])
})

it.each([
  ['drops what came down to 0', {}, [[long, 7, 'b']]],
  [
    'keeps 0 where it is a quantity',
    { keepZero: true },
    [
      [short, 0, 'a'],
      [long, 7, 'b'],
    ],
  ],
  [
    'goes below 0 where it may',
    { allowMinus: true },
    [
      [short, -1, 'a'],
      [long, 7, 'b'],
    ],
  ],
])('hands lines back with all they hold: %s', async (_, rule, expected) => {
  // The last line is of another material than the sheet's and is not among the lines handed back.
  const lines = [line(ZIPPERS, short, 1, 'a'), line(ZIPPERS, long, 7, 'b'), line(1, 101, 9)]
  const { form, confirmed } = await openSkus({ lines, ...rule })
  // Two steps down from 1 would reach -1; without allowMinus the row stops at 0.
  await step(form, 1, '减少')
  await step(form, 1, '减少')
  expect(facts(confirmed())).toEqual(expected)
})

it('lets a temporary price win over the one that a line had', async () => {
  const { confirmed } = await openSkus({ lines: [{ ...line(ZIPPERS, short, 10), price: 0.8 }] })
  tap('改价')
  await flushPromises()
  // The price box is looked up in the whole document, and its input event is sent by hand, as
  // setting the value alone sends none.
  const box = document.querySelector<HTMLInputElement>('[placeholder=输入采购价]')
  if (box) box.value = '0.95'
  box?.dispatchEvent(new Event('input'))
  tap('确定')
  await flushPromises()
  // 10 pieces at 0.95 make 9.50; at the line's old price of 0.8 they would make 8.00.
  expect(document.body.textContent).toContain('成本：￥9.50')
  expect(confirmed()[0]?.price).toBe(0.95)
})

it('keeps what was entered while the material gets another length', async () => {
  const { form, confirmed } = await openSkus({})
  await type(form, 2, '12')
  const material = materials.get(ZIPPERS)
  const [, sixty] = material.materialRelationPropertyDTOList
  if (!sixty) throw new Error('There is no second length')
  const thirty = { ...sixty, propertyValueId: sixty.propertyValueId - 2 }
  materialSkus.insert({
    ...materialSkus.get(long),
    barcode: '',
    place: 2,
    materialSkuRelationPropertyDTOList: [thirty],
  })
  materials.put({ ...material, materialRelationPropertyDTOList: [thirty, sixty] })
  // Sent by hand in place of a real edit, after the backend's records have changed. The sheet must
  // then show the new length, and the 12 must still belong to the SKU for which it was typed.
  form.vm.$emit('edited')
  await flushPromises()
  expect(form.text()).toContain('30cm')
  expect(facts(confirmed())).toEqual([[long, 12, '5号尼龙拉链']])
})

/**
 * One mock for each list that openList mounts. Nothing here clears it, so a test that goes back
 * earlier could upset the counts of the back key test.
 */
const onBack = vi.fn()

async function openList(lines: Line[]) {
  const list = mount(MaterialQuantitySelect, {
    props: { storehouseId: 1, lines, onBack },
    attachTo: document.body,
  })
  await flushPromises()
  const row = (name: string) => list.findAll('h3').find(title => title.text() === name)
  const search = async (text: string) => {
    await list.find('[type=search]').setValue(text)
    await list.find('[type=search]').trigger('keydown', { key: 'Enter' })
    await list.find('[type=search]').trigger('keypress', { key: 'Enter', keyCode: 13 })
    await flushPromises()
  }
  return { list, row, search }
}

it('keeps the whole selection through searches, and adds one at a tap', async () => {
  // Neither line is touched by the first search: one has a quantity, the other is held with 0, and
  // both must outlast what follows.
  const { list, row, search } = await openList([
    line(HIDDEN_ZIPPER, single, 5, 'mine'),
    line(1, 101, 0, 'need'),
  ])
  await search('拉链')
  await row('5号尼龙拉链')?.trigger('click')
  await flushPromises()
  await type(list.findComponent(MaterialSkuForm), 1, '20')
  tap('确认')
  await search('隐形')
  const plus = list.find('[aria-label=加一]')
  // Nothing is flushed between the two taps, and both must count: 5 becomes 7.
  await plus.trigger('click')
  await plus.trigger('click')
  await flushPromises()
  expect(list.text()).toContain('×7')
  // 7 and 0 from the lines handed in and 20 typed for the zipper make 27.
  expect(list.text()).toContain('已选择：27')
  tap('选好了')
  const [[lines = []] = []] = list.emitted<[(Line | NewMaterialLine)[]]>('confirm') ?? []
  // Lines handed in keep their places and remarks; the new one follows them.
  expect(facts(lines)).toEqual([
    [single, 7, 'mine'],
    [101, 0, 'need'],
    [short, 20, '5号尼龙拉链'],
  ])
})

it.each(['a tap on 加一', 'a closed sheet'])('keeps the open sheet when %s is answered late', async asked => {
  const { list, row, search } = await openList([line(HIDDEN_ZIPPER, single, 5)])
  await search('拉链')
  // Taken before the mock is changed, so that the held request still gets the backend's usual
  // answer later.
  const answer = vi.mocked(http.request).getMockImplementation()
  let release = () => {}
  const held = new Promise<void>(resolve => (release = resolve))
  // Only the next request waits for release; those after it are answered at once, so the sheet
  // opened second overtakes it.
  vi.mocked(http.request).mockImplementationOnce(call => held.then(() => answer?.(call)))
  if (asked.endsWith('加一')) await list.find('[aria-label=加一]').trigger('click')
  else {
    await row('5号尼龙拉链')?.trigger('click')
    list.findComponent(MaterialSkuSelect).vm.$emit('update:modelValue', false)
    await settled()
  }
  // This sheet is open, with 7 typed, before the held answer arrives.
  await row('隐形拉链')?.trigger('click')
  await flushPromises()
  await type(list.findComponent(MaterialSkuForm), 1, '7')
  release()
  await flushPromises()
  tap('确认')
  tap('选好了')
  const [[lines = []] = []] = list.emitted<[(Line | NewMaterialLine)[]]>('confirm') ?? []
  // The late answer must neither replace the open sheet nor add to the selection: 7 is what was
  // typed, and no second line has come in.
  expect(lines.map(({ materialSkuId, number }) => [materialSkuId, number])).toEqual([[single, 7]])
})

it('asks before the back key drops a selection', async () => {
  const { list, search } = await openList([])
  await search('隐形')
  await list.find('[aria-label=加一]').trigger('click')
  await flushPromises()
  // Each pair is an answer and the calls of onBack after it. Declining keeps the screen and its
  // selection, so the second press asks again.
  for (const [answer, left] of [
    ['取消', 0],
    ['离开', 1],
  ] as const) {
    pressBackOnScreen()
    await flushPromises()
    tap(answer)
    await settled()
    expect(onBack).toHaveBeenCalledTimes(left)
  }
})

it('counts from what the stock check holds', async () => {
  materialCounts.keep(7, short ?? 0, 30)
  materialCounts.keep(7, long ?? 0, 0)
  // The update handler writes the sum back as a parent's v-model would; without it the prop would
  // stay at 30.
  const list = mount(MaterialCountSelect, {
    props: {
      storehouseId: 1,
      stockCheck: { storeOrdersSn: 'WLPD1', affiliationId: 7 },
      sumNumber: 30,
      'onUpdate:sumNumber': sumNumber => list.setProps({ sumNumber }),
    },
    attachTo: document.body,
  })
  await flushPromises()
  await list
    .findAll('h3')
    .find(title => title.text() === '5号尼龙拉链')
    ?.trigger('click')
  await flushPromises()
  // A count may be typed below 0 here. It takes the sum from 30 to 26.
  await type(list.findComponent(MaterialSkuForm), 2, '-4')
  tap('确认')
  await flushPromises()
  const [[lines = []] = []] = list.emitted<[NewMaterialLine[]]>('count') ?? []
  // Both SKUs are handed over, also the one whose 30 nobody has touched.
  expect([list.props('sumNumber'), ...facts(lines)]).toEqual([
    26,
    [short, 30, '5号尼龙拉链'],
    [long, -4, '5号尼龙拉链'],
  ])
  expect(list.text()).toContain('×26')
})
