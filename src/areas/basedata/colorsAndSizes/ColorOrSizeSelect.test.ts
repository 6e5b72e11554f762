/*
 * Drives the colour and size picker as a style and as a material use it, and reads the names it
 * confirms last. Most cases turn on the difference: a style sorts its values, knows which SKUs
 * carry them and may replace or disable them, while a material keeps the order of the taps. `tap`
 * takes several labels, so a case reads as a chain of steps ending in 确定.
 */
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { DEBOUNCE_DURATION } from '@/common/constants'
import { useUserStore } from '@/store/user'
import ColorOrSizeSelect from './ColorOrSizeSelect.vue'
import type { SelectedValueRow } from './selectedValues'

useBackend('colorEdit', 'sizeEdit')
beforeEach(() => {
  useUserStore().permissions = ['colorEdit', 'sizeEdit', 'goodsEditPropertiesValue']
})

/**
 * Opens the picker for choosing unless the props say otherwise. `picked` is undefined as long as
 * nothing was confirmed, which is how the cases tell that the picker stayed open.
 */
async function open(props: InstanceType<typeof ColorOrSizeSelect>['$props']) {
  const picker = mount(ColorOrSizeSelect, { props: { choose: true, ...props }, attachTo: document.body })
  await flushPromises()

  async function tap(...labels: string[]) {
    // One label after the other, each searched for only once the last tap has settled, since a tap
    // may open the dialog that holds the next button.
    for (const label of labels) {
      const found = [
        ...document.querySelectorAll<HTMLElement>('button, [role=tab], [role=switch], .van-nav-bar__right'),
      ]
      // The whole label has to match, so L does not hit XL. Spaces and the mark 默认 are ignored,
      // and switches or icons without text are found by their `aria-label`.
      const named = found.filter(
        element =>
          element.textContent?.replace(/\s|默认/g, '') === label ||
          element.getAttribute('aria-label') === label,
      )
      // What has opened last stands last.
      named.at(-1)?.click()
      await flushPromises()
    }
  }
  return {
    tap,
    async search(text: string) {
      // The clock is faked before typing, so that the debounce starts on it and can be skipped;
      // real timers return before the answer is awaited.
      vi.useFakeTimers()
      await picker.get('input').setValue(text)
      await vi.advanceTimersByTimeAsync(DEBOUNCE_DURATION)
      vi.useRealTimers()
      await flushPromises()
    },
    picked: () =>
      picker
        .emitted<[SelectedValueRow[]]>('confirm')
        ?.at(-1)?.[0]
        .map(({ name }) => name),
  }
}

/** As a style has them: SKU 1 is in stock, and nothing holds the other one. */
const used = { id: 201, name: '黑色', originId: 201, able: true, skuIds: [1] }
const unused = { id: 103, name: '米白', originId: 103, able: true, skuIds: [999_999] }

it('gives whole rows in the order of the taps, and for a style in that of the dictionary', async () => {
  const material = await open({ type: 'size' })
  await material.tap('L', 'S', '确定')
  expect(material.picked()).toEqual(['L', 'S'])
  const style = await open({ type: 'size', ofStyle: true })
  await style.tap('L', 'S', '确定')
  expect(style.picked()).toEqual(['S', 'L'])
})

it('ticks a group but what is disabled in it, and unticks all but what documents hold', async () => {
  const { tap, picked } = await open({ type: 'color', ofStyle: true, chosen: [used, unused] })
  await tap('粉色系', '确定')
  // The 2 already chosen stay, and the group adds its 9 enabled colours.
  expect(picked()).toHaveLength(2 + 9)
  // The second tap on the group unticks it. Of the other two, 米白 goes, while 黑色 stays because a
  // document holds its SKU 1.
  await tap('粉色系', '黑色', '米白', '确定')
  expect(document.body.textContent).toContain('【黑色】已经被使用，无法删除，请进行停用操作')
  expect(picked()).toEqual(['黑色'])
})

it('adds what the search did not find, and ticks it', async () => {
  const { tap, search, picked } = await open({ type: 'size', ofStyle: true })
  // Ticked before the search hides it: the result must still hold XL beside the new 7XL.
  await tap('XL')
  await search('7XL')
  await tap('新增该尺码', '保存')
  // The form has to be gone first, or 确定 would be tapped before the new size is ticked.
  await expect.poll(() => document.body.textContent).not.toContain('启用状态')
  await flushPromises()
  await tap('确定')
  expect(picked()).toEqual(['XL', '7XL'])
})

it('lets a refused group name be mended', async () => {
  const { tap } = await open({ type: 'size' })
  // Sets the value by hand and fires the `input` event that this alone does not cause. The
  // returned text shows whether a refused name is still in the box.
  async function name(text: string) {
    const box = document.querySelector<HTMLInputElement>('[placeholder=尺码分组名称]')
    if (box) box.value = text
    box?.dispatchEvent(new Event('input'))
    await tap('确认')
    return box?.value
  }
  await tap('添加分组')
  expect(await name('欧码')).toBe('欧码')
  await name('欧码（女）')
  expect(document.body.textContent).toContain('欧码（女）')
})

it('warns once before a colour of the style is replaced, and not when it is put back', async () => {
  const { tap, picked } = await open({ type: 'color', ofStyle: true, chosen: [used, unused] })
  await tap('已选颜色', '替换黑色', '酒红', '确认')
  await tap('确定')
  expect(document.body.textContent).toContain('当前操作将替换商品颜色属性')
  await tap('取消')
  expect(picked()).toBeUndefined()
  // With 黑色 back, `id` equals `originId` again, so nothing is being replaced and the choice goes
  // through without a question.
  await tap('替换酒红', '黑色', '确认', '确定')
  expect(picked()).toEqual(['黑色', '米白'])

  // Id 303 stands in for 201 from the start. That replacement was accepted earlier, so confirming
  // it again must not warn.
  const replaced = { ...used, id: 303, name: '酒红' }
  const later = await open({ type: 'color', ofStyle: true, chosen: [replaced] })
  await later.tap('确定')
  expect(later.picked()).toEqual(['酒红'])
})

it('keeps open a style without any enabled colour, and a choice with too many SKUs', async () => {
  const style = await open({ type: 'color', ofStyle: true, chosen: [used] })
  await style.tap('已选颜色', '启用黑色', '确定')
  expect(document.body.textContent).toContain('商品颜色不能全部停用')
  expect(style.picked()).toBeUndefined()
  // This check answers true, meaning too many, for more than one row. Two colours are refused with
  // a message; once one is unticked, the same picker confirms.
  const material = await open({ type: 'color', checkSkuLimit: async rows => rows.length > 1 })
  await material.tap('大红', '正红', '确定')
  expect(document.body.textContent).toContain('单品数量已超过上限600个，请减少选项！')
  await material.tap('正红', '确定')
  expect(material.picked()).toEqual(['大红'])
})
