/*
 * Mounts the whole style editor against a test backend, saves through the visible button and then
 * compares what the backend's tables hold with a snapshot taken earlier. The point of most cases
 * is what a save must leave alone: prices hidden from the user, the stock and barcodes of renamed
 * colours, and untouched fields. The others cover an order that follows its style after the editor
 * is gone, and the messages that stop a save.
 */
import { goodsStock } from '#backend/books/books'
import { usages } from '#backend/goods/bom'
import { materialsOf } from '#backend/goods/records'
import { styleNodes } from '#backend/goods/nodes'
import { skusOf, styles } from '#backend/goods/styles'
import { skuRow } from '#backend/goods/rows'
import { orders } from '#backend/production/orders'
import { useBackend } from '#backend/testing'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { changesUnderWay } from '@/api/changes'
import { ColorOrSizePicker, type SelectedValueRow } from '@/areas/basedata'
import type { GoodsMaterial } from '../bom/bom.api'
import type { PermissionKey } from '@/common/permissions'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import StyleEditor from './StyleEditor.vue'

const COSTS: PermissionKey[] = [
  'goodsTagPriceGet',
  'goodsRetailPriceGet',
  'goodsCostPriceGet',
  'goodsTradePriceGet',
  'goodsRetailPriceAreaGet',
  'materialCostPriceGet',
  'workProcessAllowLook',
]

/** Opens a style as somebody with these rights. */
function asUser(...rights: PermissionKey[]) {
  const shown = useBackend(...rights)
  // The store gets its rights before each test of the surrounding block, so asUser has to be
  // called in the body of a describe and not inside a test.
  beforeEach(() => {
    useUserStore().permissions = rights
  })

  async function open(id: number) {
    const onClose = vi.fn()
    const editor = mount(StyleEditor, { props: { id, type: 'popup', onClose }, attachTo: document.body })
    // The form counts as loaded once an input with this placeholder exists; the flush then lets
    // pending promises settle before a test touches anything.
    await expect.poll(() => editor.find('[placeholder=请输入]').exists()).toBe(true)
    await flushPromises()
    return {
      editor,
      rename: (name: string) => editor.get('textarea').setValue(name),
      async save() {
        tap('保存')
        // Closing is the sign that the save went through. A refused save leaves the editor open,
        // so tests that expect a refusal tap the button themselves.
        await expect.poll(() => onClose).toHaveBeenCalled()
      },
    }
  }
  return { shown, open }
}

/**
 * One usage as a single string, so that lists of them can be sorted and compared whatever order
 * the records come in.
 */
const usage = ({ goodsSkuDTO, materialSkuId, number, price, purchasePrice }: GoodsMaterial) =>
  [goodsSkuDTO.colorName, goodsSkuDTO.sizeName, materialSkuId, number, price, purchasePrice].join(' ')

/** All that costs something in a style. */
function costsOf(goodsId: number) {
  const { tagPrice, retailPriceFactory, costPrice, tradePrice, retailPriceArea } = styles.get(goodsId)
  return {
    prices: [tagPrice, retailPriceFactory, costPrice, tradePrice, retailPriceArea],
    wages: styleNodes
      .where({ goodsId })
      .map(({ id, workProcessName, price }) => [id, workProcessName, price]),
    materials: materialsOf(goodsId).map(usage).toSorted(),
  }
}

/** Each piece with all that belongs to it. */
const piecesOf = (goodsId: number) =>
  skusOf(goodsId).map(sku => {
    // Colour and size names come from the row built out of SKU and style, whereas stock and
    // materials are looked up by SKU id. A SKU that was replaced instead of renamed would
    // therefore show up as a difference.
    const { colorName, sizeName, skuBarCode } = skuRow(sku, styles.get(goodsId))
    const materials = usages.where({ goodsSkuId: sku.id }).map(({ materialSkuId }) => materialSkuId)
    const stock = goodsStock.sum('number', { skuId: sku.id })
    return { id: sku.id, colorName, sizeName, skuBarCode, stock, materials: materials.toSorted() }
  })

describe('somebody who sees no prices', () => {
  const { open } = asUser('goodsEdit', 'goodsGet', 'goodsDataMaterialBaseGet')

  it('renames a style, and everything costs what it did', async () => {
    // Wages are marked as hidden and the materials get known prices before the snapshot is taken,
    // so there is something to lose if the editor sent back blanks for what it could not show.
    for (const { id } of styleNodes.where({ goodsId: 24 })) styleNodes.update(id, { isHidePrice: 1 })
    for (const { id } of usages.where({ goodsId: 24 }))
      usages.update(id, { price: 12.34, purchasePrice: 56.7 })
    const before = costsOf(24)
    const { editor, rename, save } = await open(24)
    expect(editor.text()).not.toContain('￥')
    await rename('吊带裙')
    await save()
    expect(styles.get(24).name).toBe('吊带裙')
    expect(costsOf(24)).toEqual(before)
    // Guards the comparison above: with a first wage of 0.5, equal snapshots cannot merely be two
    // sets of missing prices.
    expect(before.wages[0]?.[2]).toBe(0.5)
  })
})

describe('the owner', () => {
  const { open } = asUser('goodsEdit', 'goodsGet', 'goodsDataMaterialBaseGet', 'produceOrderSubmit', ...COSTS)

  it('gives colours other names, and stock, barcodes and materials stay with their pieces', async () => {
    const before = piecesOf(46)
    const { editor, save } = await open(46)
    const colors = editor.findComponent(ColorOrSizePicker)
    // The order matters: 中灰 has to give up its name before 藏青 takes it. The other way round, two
    // rows would be called 中灰 and the next step would rename both.
    for (const [from, id, name] of [
      ['中灰', 205, '浅灰'],
      ['藏青', 204, '中灰'],
    ] as const) {
      // Read anew on each turn, since the flush below has by then passed the first renaming back
      // into the picker; an older list would undo it.
      const rows = colors.props('modelValue') as SelectedValueRow[]
      colors.vm.$emit(
        'update:modelValue',
        rows.map(row => (row.name === from ? { ...row, id, name } : row)),
      )
      await flushPromises()
    }
    await save()
    // Looked up once per piece by its old name, so 藏青 ends as 中灰 and is not carried on to 浅灰.
    const names: Record<string, string> = { 中灰: '浅灰', 藏青: '中灰' }
    expect(piecesOf(46)).toEqual(
      before.map(piece => ({ ...piece, colorName: names[piece.colorName] ?? piece.colorName })),
    )
  })

  it('saves what nobody has touched as it was', async () => {
    // Who saved last and when may differ after a save, so both are blanked on either side of the
    // comparison.
    const everything = () => ({
      ...costsOf(2),
      pieces: piecesOf(2),
      head: { ...styles.get(2), updateBy: '', updateTime: 0 },
    })
    const before = everything()
    const { save } = await open(2)
    await save()
    expect(everything()).toEqual(before)
  })

  it.each([
    ['he went back to it before the answer', 2, true],
    ['the page was loaded anew without its lines', 3, false],
  ])('finds an order in step with its style, though %s', async (_, number, isWhole) => {
    const ordersSn = 'SC260321'
    const { goodsId, content } = orders.bySn(ordersSn)
    // Makes the style differ from what the order was opened with; the order's line for SKU 1701
    // should end at 4 times this amount, 8 for 2 and 12 for 3.
    for (const { id } of usages.where({ goodsId, materialId: 17 })) usages.update(id, { number })
    const detailData = isWhole ? { goodsData: content.orderGoodsList } : undefined
    const props = { id: goodsId, fromPage: 'productionDetail', ordersSn, detailData }
    const editor = mount(StyleEditor, { props, attachTo: document.body })
    await expect.poll(() => editor.find('[placeholder=请输入]').exists()).toBe(true)
    tap('保存')
    // Polls without a pause to catch the moment when a change is under way, then unmounts, so the
    // order has to be brought in step without the editor.
    await vi.waitUntil(() => changesUnderWay.size > 0, { interval: 0 })
    editor.unmount()
    // Looks the order up again at each poll; a line kept from before could be outdated.
    const needed = () => orders.bySn(ordersSn).content.materialList.find(line => line.materialSkuId === 1701)
    await expect.poll(() => needed()?.number).toBe(4 * number)
  })

  it('is told where a style cannot stay as it is', async () => {
    const { editor, rename } = await open(3)
    await rename('  ')
    tap('保存')
    await flushPromises()
    expect(document.body.textContent).toContain('商品名称必填!')
    await rename('重磅T恤')
    // Whoever saves at once is told all the same.
    const number = editor.findAll('[placeholder=请输入]')[1]
    await number?.trigger('focusin')
    await number?.setValue(styles.get(1).goodsSn)
    await number?.trigger('focusout')
    // Tapped right after the field loses focus, with no flush between, so the save cannot count on
    // an answer about the number having arrived.
    tap('保存')
    await expect.poll(() => document.body.textContent).toContain('货号已被占用，请更换!')
    expect(editor.text()).toContain('货号已被占用，请更换')
  })
})
