/*
 * Tests entering quantities at three levels: the form for one style, the list that gathers a
 * selection, and the list that counts for a stock check. The helpers work through the screen:
 * act() uses one field of the form, and enter() opens a style by name, acts and confirms. The
 * expected sums show whether quantities given beforehand are replaced, kept or dropped.
 */
import { goodsChecks } from '#backend/goods/stockChecks'
import { skusOf } from '#backend/goods/styles'
import { useBackend } from '#backend/testing'
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { typeKeys } from '@/kit/fields/testing'
import { pressBackOnScreen } from '@/navigation/useBackKey'
import { settled, tap as tapButton } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import GoodsCountSelect from './GoodsCountSelect.vue'
import GoodsQuantitySelect from './GoodsQuantitySelect.vue'
import type { PickedGoods, PickedSku } from './pickedGoods'
import SkuQuantityForm from './SkuQuantityForm.vue'

useBackend()
// Costs are shown only with this right; one test takes it away again.
beforeEach(() => {
  useUserStore().permissions = ['goodsCostPriceGet']
})

/**
 * The quantities start at 0, 1 and 2, so an untouched form adds up to 3 pieces.
 */
const sizes: PickedSku[] = ['M', 'L', 'XL'].map((sizeName, index) => ({
  id: index + 1,
  colorId: 201,
  colorName: '黑色',
  sizeId: 100 + index,
  sizeName,
  storedNumber: 40,
  num: index,
}))

/** What somebody does: 0 is the field over all sizes, the others are the sizes. */
type Act = [field: number, typed: string] | [field: number, step: 'up' | 'down']

/**
 * Each field has its own pair of step buttons, so one index finds both the input and its buttons.
 */
async function act(form: VueWrapper, [field, what]: Act) {
  const box = form.findAll('input')[field]
  if (what === 'up' || what === 'down') {
    await form.findAll(`[aria-label=${what === 'up' ? '增加' : '减少'}]`)[field]?.trigger('click')
  } else await typeKeys(box, what)
}

const NO_LESS = '选择单品数量必须大于0'

// Every case starts from 0, 1, 2. In the second, filling gives 1, 1, 1, typing gives 1, 1, 7, the
// single step gives 1, 0, 7, and the step over all sizes gives 0, 0, 6: it stops at 0 for each
// size separately.
it.each<{ what: string; acts: Act[]; allowMinus?: boolean; nums: number[]; toast?: string }>([
  {
    what: 'fills all sizes and steps on',
    acts: [
      [0, '5'],
      [0, 'up'],
    ],
    nums: [6, 6, 6],
  },
  {
    what: 'steps all sizes down to 0 at most',
    acts: [
      [0, '1'],
      [3, '7'],
      [2, 'down'],
      [0, 'down'],
    ],
    nums: [0, 0, 6],
  },
  { what: 'refuses to step all sizes from 0', acts: [[0, 'down']], nums: [0, 1, 2], toast: NO_LESS },
  { what: 'refuses to step a size below 0', acts: [[1, 'down']], nums: [0, 1, 2], toast: NO_LESS },
  { what: 'takes an emptied field for 0', acts: [[3, '']], nums: [0, 1, 0], toast: NO_LESS },
  {
    what: 'takes whole numbers only',
    acts: [
      [1, '12a'],
      [2, '2.7'],
    ],
    nums: [12, 2, 2],
  },
  {
    what: 'goes below 0 where it may',
    acts: [
      [1, 'down'],
      [2, '2.7'],
      [3, '-3'],
    ],
    allowMinus: true,
    nums: [-1, 2, -3],
  },
])('$what', async ({ acts, allowMinus, nums, toast }) => {
  const form = mount(SkuQuantityForm, { props: { skus: sizes, allowMinus }, attachTo: document.body })
  for (const one of acts) await act(form, one)
  // Without a toast both sides are undefined, so the cases that name none also check that none
  // appears.
  expect(document.querySelector('.van-toast')?.textContent).toBe(toast)
  tapButton('确认')
  // The defaults turn a missing event into an empty list, so that the comparison fails and not the
  // unpacking.
  const [[skus = []] = []] = form.emitted<[PickedSku[]]>('confirm') ?? []
  expect(skus.map(({ num }) => num)).toEqual(nums)
  // Where a quantity may go below 0, each size entered is marked, so that 0 counts as an entry;
  // otherwise no mark is set.
  expect(skus.every(({ isShowZero }) => isShowZero)).toBe(Boolean(allowMinus))
})

it('cuts the cost and does not round it, and keeps it from who may not see it', () => {
  const props = { skus: sizes, costPrice: 10.555 }
  // 3 pieces at 10.555 cost 31.665, which is cut to 31.66; rounding would give 31.67.
  expect(mount(SkuQuantityForm, { props }).text()).toContain('数量：3成本：￥31.66')
  useUserStore().permissions = []
  expect(mount(SkuQuantityForm, { props }).text()).not.toContain('成本')
})

async function enter(list: VueWrapper, name: string, ...acts: Act[]) {
  await list
    .findAll('h3')
    .find(title => title.text() === name)
    ?.trigger('click')
  // The form opens only after the style has been loaded, so it cannot be looked up before this.
  await flushPromises()
  const form = list.findComponent(SkuQuantityForm)
  for (const one of acts) await act(form, one)
  tapButton('确认')
  await flushPromises()
}

it('hands back the whole selection, without what has come down to 0', async () => {
  const [sku] = skusOf(5)
  /** Its colour was disabled after it had been chosen. */
  const disabled = { id: 9999, colorId: 9999, colorName: '米白', num: 3 }
  // The sum of 9 given for style 5 leaves out the 3 of the disabled colour; the result must be
  // added up anew from the SKUs.
  const chosen = [5, 6].map((id): PickedGoods => ({
    id,
    name: '',
    num: 9,
    skuList: [{ id: skusOf(id)[0]?.id ?? 0, num: 9 }, ...(id === 5 ? [disabled] : [])],
  }))
  const list = mount(GoodsQuantitySelect, { props: { storehouseId: 2, chosen }, attachTo: document.body })
  await flushPromises()
  // The first size goes from 9 to 4, and with the 3 of the disabled colour the style comes to 7.
  await enter(list, '女装A字半身裙', [1, '4'])
  // Field 0 sets all sizes to 0, so this style must be missing from the result.
  await enter(list, '男装冰丝休闲短裤', [0, '0'])
  // 2 in each of four sizes makes 8, and with the 7 from above 15 in all.
  await enter(list, '女装圆领T恤', [0, '2'])
  expect(list.text()).toContain('已选择(15)')
  tapButton('选好了')
  const [[goods = []] = []] = list.emitted<[PickedGoods[]]>('confirm') ?? []
  expect(goods.map(({ goodsSn, num, skuList }) => [goodsSn, num, skuList.length])).toEqual([
    ['JCXBQ005', 7, 2],
    ['JCXDT001', 8, 4],
  ])
  // The SKU was handed in with id and quantity alone; its colour name must have been filled in
  // from the loaded style.
  expect(goods[0]?.skuList[0]).toMatchObject({ id: sku?.id, num: 4, colorName: '黑色' })
})

it('asks before the back key drops a selection', async () => {
  const onBack = vi.fn()
  const props = { storehouseId: 2, onBack }
  const list = mount(GoodsQuantitySelect, { props, attachTo: document.body })
  await flushPromises()
  await enter(list, '女装圆领T恤', [0, '2'])
  // Both answers go to the same list, one after the other; the number is how often it has gone
  // back by then. Cancelling must keep the selection open for the second try.
  for (const [answer, left] of [
    ['取消', 0],
    ['离开', 1],
  ] as const) {
    pressBackOnScreen()
    await flushPromises()
    tapButton(answer)
    await settled()
    expect(onBack).toHaveBeenCalledTimes(left)
  }
})

it('counts from what the stock check holds, and again from what was counted here', async () => {
  const { ordersSn: storeOrdersSn, id: affiliationId } = goodsChecks.bySn('CPPD260331')
  const stockCheck = { storeOrdersSn, affiliationId }
  const list = mount(GoodsCountSelect, {
    props: { storehouseId: 2, stockCheck, sumNumber: 216 },
    attachTo: document.body,
  })
  await flushPromises()
  // Of 216 pieces the first size had 20.
  await enter(list, '男装翻领短袖', [1, '25'])
  // A count of 0 is a result here and is reported, whereas the selection above drops it.
  await enter(list, '女装圆领T恤', [1, '0'])
  // The second count starts from the 25 entered before: 221 - 25 + 30 = 226. Starting from the
  // stock check's 20 again would give 231.
  await enter(list, '男装翻领短袖', [1, '30'])
  expect(list.text()).toContain('已选择(226)')
  const counted = list.emitted<[PickedGoods]>('count') ?? []
  expect(counted.map(([{ num, isShowZero }]) => [num, isShowZero])).toEqual([
    [221, true],
    [0, true],
    [226, true],
  ])
})
