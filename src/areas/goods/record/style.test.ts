/*
 * Checks that what belongs to a colour or size stays with it while the choice changes, and that
 * the body sent afterwards agrees. Most cases load the record below, pass it through one or more
 * visits to the picker and compare the form or its body; others begin with a new style or a copy.
 * The record is shared, so the tests spread it into new objects: a change in place would reach the
 * later ones.
 */
import { describe, expect, it } from 'vitest'
import type { SelectedValueRow, ValueType } from '@/areas/basedata'
import type { GoodsMaterial } from '../bom/bom.api'
import type { GoodsRecord } from './goodsRecord'
import { withValues } from './changeValues'
import { styleBody } from './styleBody'
import { copyStyle, loadStyle, newStyle, type StyleForm } from './styleForm'
import { keyOf } from './styleValues'

/**
 * Colours are 1 to 3 and sizes 4 to 6, so an id in an expected result tells which of the two it
 * is.
 */
const NAMES: Record<number, string> = { 1: '黑色', 2: '漂白', 3: '本白', 4: 'S', 5: 'M', 6: 'L' }
const named = (id: number) => ({ id, name: NAMES[id] ?? '' })

/** SKUs 14, 15, 24 and 25: colour and size; each takes a metre of material 8. */
const skus = [1, 2].flatMap(colorId =>
  [4, 5].map(sizeId => ({
    id: colorId * 10 + sizeId,
    colorId,
    colorName: NAMES[colorId] ?? '',
    sizeId,
    sizeName: NAMES[sizeId] ?? '',
    skuBarCode: `B${colorId}${sizeId}`,
    isDisable: 0,
  })),
)
/**
 * For copies: the user may edit nodes and sees costs, unless a test overrides it.
 */
const rights = { editsNodes: true, seesCosts: true }
/**
 * The values show where they came from: material SKU 801 belongs to colour 1 and 802 to colour 2,
 * while size 4 measures 54 and size 5 measures 55. A mix-up therefore shows in the result.
 */
const record: GoodsRecord = {
  goodsDTO: { id: 7, name: '连衣裙', goodsSn: 'LQ007', year: '2025.5', sex: 0, enableSkuBarCode: 1 },
  goodsSkuDTOList: skus,
  goodsColorImgList: skus
    .filter(({ sizeId }) => sizeId === 4)
    .map(({ colorId }) => ({ colorId, url: `${colorId}.jpg` })),
  goodsMaterialList: skus.map(({ colorId, colorName, sizeId, sizeName }): GoodsMaterial => ({
    materialId: 8,
    materialSkuId: 800 + colorId,
    number: 1,
    goodsSkuDTO: { colorId, colorName, sizeId, sizeName },
    materialSkuDTO: { materialName: '醋酸缎' },
  })),
  goodsPartList: [
    {
      name: '衣长',
      goodsPartSizeLengthList: [4, 5].map(id => ({ sizeId: id, sizeName: NAMES[id] ?? '', length: 50 + id })),
    },
  ],
  storehouseStoreLocations: [
    {
      storehouseId: 2,
      storehouseName: '成品仓',
      storeLocations: [
        {
          storageLocationId: 3,
          storageLocationName: 'C-3',
          storeLocationSkus: skus.map(({ id }) => ({ skuId: id })),
        },
      ],
    },
  ],
}

/**
 * Each entry makes a function from the present rows to those that the picker hands back. Rows are
 * copied and not changed in place, so the style before the step stays as it was.
 */
const changes = {
  // Only id and name change. The originId stays on the row, and by it the new colour takes over
  // what the old one had.
  replace: (from: number, to: number) => (rows: SelectedValueRow[]) =>
    rows.map(row => (row.id === from ? { ...row, ...named(to) } : row)),
  // Both rows are exchanged in one pass. Two replacements in a row would not do: 1 to 2 makes both
  // rows 2, and 2 to 1 then makes both 1.
  swap: (a: number, b: number) => (rows: SelectedValueRow[]) =>
    rows.map(row => (row.id === a ? { ...row, ...named(b) } : row.id === b ? { ...row, ...named(a) } : row)),
  remove: (id: number) => (rows: SelectedValueRow[]) => rows.filter(row => row.id !== id),
  // The row comes without an originId, as a fresh choice does, even when the style had the same
  // value before.
  add: (id: number) => (rows: SelectedValueRow[]) => [...rows, { ...named(id), able: true, skuIds: [] }],
  disable: (id: number) => (rows: SelectedValueRow[]) =>
    rows.map(row => (row.id === id ? { ...row, able: false } : row)),
  enable: (id: number) => (rows: SelectedValueRow[]) =>
    rows.map(row => (row.id === id ? { ...row, able: true } : row)),
}
type Change = (rows: SelectedValueRow[]) => SelectedValueRow[]

/** Each change is one visit to the picker. */
const edit = (style: StyleForm, type: ValueType, ...steps: Change[]) =>
  steps.reduce((style, step) => withValues(style, type, step(style[`${type}s`])), style)

/**
 * Sent as by a user who sees costs.
 */
const body = (style: StyleForm) => styleBody(style, true)

/** What each colour has now: its SKUs with their barcodes, what it is made of, its picture. */
const perColor = (style: StyleForm) => {
  const sent = body(style)
  // Gathers by the ids that are sent and not by the keys of the form. A colour takes its material
  // in two sizes, and the Set makes one entry of the two lines, so 801 stands once. A SKU that is
  // new shows as "undefined undefined".
  return {
    colors: Object.fromEntries(
      sent.colorSortList.map(id => [
        NAMES[id],
        [
          ...sent.goodsSkuVOList
            .filter(({ colorId }) => colorId === id)
            .map(sku => `${sku.id} ${sku.skuBarCode}`),
          ...new Set(
            sent.goodsMaterialList.filter(line => line.goodsColorId === id).map(line => line.materialSkuId),
          ),
          ...(sent.goodsColorImgList ?? []).filter(({ colorId }) => colorId === id).map(({ url }) => url),
        ].join(', '),
      ]),
    ),
    deleted: sent.deleteGoodsSkuIds,
    replaced: sent.isEditSkuColorAndSize,
  }
}
/**
 * All that colour 1 has when loaded: two SKUs with barcodes, its material SKU and its picture. The
 * expected results move this text as a whole to the colour that takes its place.
 */
const black = '14 B14, 15 B15, 801, 1.jpg'
const white = '24 B24, 25 B25, 802, 2.jpg'

const { replace, swap, remove, add } = changes

// Each row gives the title, the visits to the picker in their order, and what must be sent. A
// colour that is taken out loses its material lines at once, but its SKUs and picture are found
// again when it returns, so 801 is missing there.
it.each<[string, Change[], ReturnType<typeof perColor>]>([
  ['nothing', [], { colors: { 黑色: black, 漂白: white }, deleted: [], replaced: undefined }],
  ['one colour', [replace(1, 3)], { colors: { 本白: black, 漂白: white }, deleted: [], replaced: 1 }],
  [
    'a colour by one whose place was taken before',
    [replace(2, 3), replace(1, 2)],
    { colors: { 漂白: black, 本白: white }, deleted: [], replaced: 1 },
  ],
  ['two at once', [swap(1, 2)], { colors: { 漂白: black, 黑色: white }, deleted: [], replaced: 1 }],
  [
    'a colour by one that was taken out',
    [remove(2), replace(1, 2)],
    { colors: { 漂白: black }, deleted: [24, 25], replaced: 1 },
  ],
  [
    'a colour that then comes in anew',
    [replace(1, 3), add(1)],
    {
      colors: { 本白: black, 漂白: white, 黑色: 'undefined undefined, undefined undefined' },
      deleted: [],
      replaced: 1,
    },
  ],
  [
    'and back again',
    [replace(1, 3), replace(3, 1)],
    { colors: { 黑色: black, 漂白: white }, deleted: [], replaced: undefined },
  ],
  [
    'a colour that is taken out and put back, which costs it its materials',
    [replace(1, 3), remove(3), add(3)],
    { colors: { 漂白: white, 本白: '14 B14, 15 B15, 1.jpg' }, deleted: [], replaced: 1 },
  ],
  [
    'nothing, but takes one out and puts it back',
    [remove(1), add(1)],
    { colors: { 漂白: white, 黑色: '14 B14, 15 B15, 1.jpg' }, deleted: [], replaced: undefined },
  ],
])('keeps SKUs, barcodes, materials and pictures together: replaces %s', (_, steps, expected) => {
  expect(perColor(edit(loadStyle(record), 'color', ...steps))).toEqual(expected)
})

it('keeps the materials of a new style while its sizes are chosen and a colour is replaced', () => {
  const defaults = { color: named(1), size: named(6) }
  const [line] = loadStyle(record).bom
  if (!line) throw new Error('There is no material')
  const style = edit({ ...newStyle(), defaults }, 'color', add(1), add(2))
  // No size is chosen yet, so the line hangs on the default size 6, which the next step has to
  // carry over to the sizes that are picked.
  style.bom = [{ ...line, goodsColorId: keyOf(named(1)), goodsSizeId: keyOf(named(6)) }]
  const sized = edit(style, 'size', () => [named(4), named(5)])
  const sent = body(edit(sized, 'color', replace(1, 3), add(1)))
  expect(sent.colorSortList).toEqual([3, 2, 1])
  // The line went from size 6 to 4 and 5, and from colour 1 to 3. The colour 1 that came in
  // afterwards is a new one and gets no line.
  expect(sent.goodsMaterialList.map(({ goodsColorId, goodsSizeId }) => [goodsColorId, goodsSizeId])).toEqual([
    [3, 4],
    [3, 5],
  ])
})

it('takes for each colour that comes in place of the default one what was entered before', () => {
  const [usage] = loadStyle(record).bom
  if (!usage) return
  // The line is entered under the defaults, colour 3 and size 6, before anything is chosen.
  const bom = [{ ...usage, goodsColorId: keyOf(named(3)), goodsSizeId: keyOf(named(6)) }]
  const entered = { ...newStyle(), defaults: { color: named(3), size: named(6) }, bom }
  const { bom: taken } = edit(entered, 'color', () => [named(1), named(2)])
  // One line becomes two, one for each chosen colour, both with the amount 1.
  expect(taken.map(({ proColor, number }) => [proColor, number])).toEqual([
    ['黑色', 1],
    ['漂白', 1],
  ])
})

it('takes for a new size what all others take of a material, unless each takes its own', () => {
  const style = loadStyle(record)
  // The zips differ by size, 40cm for size 4 and 50cm for size 5, so neither can stand for size 6.
  const zips = style.bom.map(line => ({ ...line, materialId: 19, matSpec: `${line.goodsSizeId}0cm` }))
  const { bom } = edit({ ...style, bom: [...style.bom, ...zips] }, 'size', add(6))
  const own = bom.filter(({ proSize }) => proSize === 'L')
  // Just the two lines of material 8 come along, one per colour. Had the zips been copied too,
  // there would be more.
  expect(own.map(({ materialSkuId, proColor, number }) => [materialSkuId, proColor, number])).toEqual([
    [801, '黑色', 1],
    [802, '漂白', 1],
  ])
})

it('keeps all materials when other sizes take the place of all; amounts that differed are entered anew', () => {
  const style = loadStyle(record)
  // The amounts are 4 for size 4 and 5 for size 5, while material 8 takes 1 in both.
  const cords = style.bom.map(line => ({ ...line, materialId: 26, number: line.goodsSizeId }))
  // The picker hands back a fresh row for size 6 and neither of the old ones, so this is a full
  // change of sizes and not a replacement.
  const { bom } = edit({ ...style, bom: [...style.bom, ...cords] }, 'size', () => [named(6)])
  // Where the old sizes agreed, the amount 1 is kept. Between 4 and 5 there is no common one, so
  // the line stays with an empty amount.
  expect(
    bom.map(({ materialId, proColor, proSize, number }) => [materialId, proColor, proSize, number]),
  ).toEqual([
    [8, '黑色', 'L', 1],
    [8, '漂白', 'L', 1],
    [26, '黑色', 'L', ''],
    [26, '漂白', 'L', ''],
  ])
})

it('keeps all materials when what documents hold goes out of use, and others come in', () => {
  // The old sizes stay in the list but are disabled, and size 6 comes in during the same visit.
  const sizes: Change = rows => [...rows.map(row => ({ ...row, able: false })), named(6)]
  const { bom } = edit(loadStyle(record), 'size', sizes)
  expect(bom.filter(({ proSize }) => proSize === 'L')).toMatchObject([
    { proColor: '黑色' },
    { proColor: '漂白' },
  ])

  // Cut down to SKU 14 and its single material line, so that one colour is the source for the
  // others.
  const plain = {
    ...record,
    goodsSkuDTOList: skus.slice(0, 1),
    goodsMaterialList: record.goodsMaterialList?.slice(0, 1),
  }
  const style = { ...loadStyle(plain), defaults: { color: named(1) } }
  // Colour 1 is disabled after 2 and 3 have come in. Its own line must stay beside the two that
  // were made from it.
  const colors = edit(style, 'color', add(2), add(3), changes.disable(1)).bom
  expect(colors.map(({ proColor }) => proColor)).toEqual(['黑色', '漂白', '本白'])
})

it('takes for a size that comes back into use what was entered meanwhile, of a known material too', () => {
  const style = edit(loadStyle(record), 'size', changes.disable(5))
  // While size 5 is out of use, each of the two lines of size 4 brings two more: another material,
  // 27, and material 8 for a second part.
  const added = style.bom
    .filter(({ proSize }) => proSize === 'S')
    .flatMap(line => [
      { ...line, materialId: 27 },
      { ...line, materialPart: '口袋' },
    ])
  const { bom } = edit({ ...style, bom: [...style.bom, ...added] }, 'size', changes.enable(5))
  const sizeM = bom.filter(({ proSize }) => proSize === 'M')
  // Size 5 still has its own two lines and gains the four entered meanwhile. Material 8 for the
  // pocket counts as a use of its own, although the material was known.
  expect(sizeM.map(({ materialId, materialPart }) => [materialId, materialPart])).toEqual([
    [8, undefined],
    [8, undefined],
    [8, '口袋'],
    [8, '口袋'],
    [27, undefined],
    [27, undefined],
  ])
})

it('takes measures and locations along when sizes change', () => {
  // Size 4 leaves and size 5 then takes its id, so the old 4 and the new 4 could be confused.
  const style = edit(loadStyle(record), 'size', remove(4), replace(5, 4))
  // Without this switch the body carries the locations of the whole style and not those by SKU.
  const bySku = { ...style, header: { ...style.header, enableSkuStorageLocation: 1 } }
  const { goodsPartList, storehouseStoreLocations, deleteGoodsSkuIds } = body(bySku)
  // The measure is 55, that of the former size 5; the 54 of the removed size must not come back
  // under the same id.
  expect(goodsPartList).toMatchObject([
    { goodsPartSizeLengthList: [{ sizeId: 4, sizeName: 'S', lengthStr: '55' }] },
  ])
  expect(
    storehouseStoreLocations?.[0]?.storeLocations[0]?.storeLocationSkus?.map(
      ({ skuId, colorId, sizeId, sizeName }) => [skuId, colorId, sizeId, sizeName],
    ),
  ).toEqual([
    [15, 1, 4, 'S'],
    [25, 2, 4, 'S'],
  ])
  // The SKUs of the removed size are deleted, although a size with the id 4 is still sent.
  expect(deleteGoodsSkuIds).toEqual([14, 24])
})

describe('a SKU is out of use', () => {
  // In the order of the grid, colour by colour: 14, 15, 24, 25 for the loaded style.
  const states = (style: StyleForm) => body(style).goodsSkuVOList.map(({ isDisable }) => isDisable)

  // Undefined leaves the state to the server. A new SKU has none there, and a copy has no id yet,
  // so both send 0 or 1.
  it.each<[string, StyleForm, (number | undefined)[]]>([
    [
      'as the server has it, where nobody has touched it',
      loadStyle(record),
      [undefined, undefined, undefined, undefined],
    ],
    ['with its colour', edit(loadStyle(record), 'color', changes.disable(1)), [1, 1, undefined, undefined]],
    ['with its size', edit(loadStyle(record), 'size', changes.disable(5)), [undefined, 1, undefined, 1]],
    [
      'or not, when it is new',
      edit(loadStyle(record), 'size', remove(5), add(6)),
      [undefined, 0, undefined, 0],
    ],
    ['also in a copy', edit(copyStyle(record, rights), 'size', changes.disable(5)), [0, 1, 0, 1]],
  ])('%s', (_, style, expected) => expect(states(style)).toEqual(expected))
})

it('gives a new style the default colour, size and brand', () => {
  const defaults = { color: named(1), size: named(4), brand: { id: 9, name: '锦程优品' } }
  const style = { ...newStyle(), defaults }
  // The spaces around the name must be gone in what is sent.
  style.header.name = ' 连衣裙 '
  expect(body(style)).toMatchObject({
    goodsVO: { name: '连衣裙', blandId: 9 },
    colorSortList: [1],
    sizeSortList: [4],
    goodsSkuVOList: [{ colorId: 1, sizeId: 4, isDisable: 0 }],
    deleteGoodsSkuIds: [],
  })
})

it('sends the head as it was loaded, the half of the year and a sex of 0 included', () => {
  const { goodsVO, syncIs } = body(loadStyle(record))
  // The year is loaded as the text "2025.5", held as 2025 with its half apart, and sent as a
  // number again.
  expect(goodsVO).toMatchObject({ id: 7, year: 2025.5, sex: 0, enableSkuBarCode: 1 })
  expect(syncIs).toBeUndefined()
})

it('copies a style without what is its own', () => {
  const nodes = [{ id: 1, workProcessName: '裁床', price: 0.5, reportType: 2, core: 2 }]
  // Gives the source a locked bill of material, a barcode and a design number, none of which the
  // copy may take over.
  const source = { ...record, goodsDTO: { ...record.goodsDTO, bomState: 1, barCode: '697', designSn: 'SJ1' } }
  const copy = copyStyle(
    { ...source, goodsWorkProcessVOList: nodes, goodsExtra: { firstOrderCount: 5 } },
    rights,
  )
  expect(copy).toMatchObject({ bomState: 0, nodes })
  // Those of the other style would hold them back.
  expect([...copy.colors, ...copy.sizes].flatMap(({ skuIds }) => skuIds)).toEqual([])
  expect(
    copyStyle({ ...source, goodsWorkProcessVOList: nodes }, { ...rights, editsNodes: false }).nodes,
  ).toEqual([])
  // JSON drops the keys that are undefined. Without this step the last check would find skuBarCode
  // as a property, even with no value in it.
  const sent = JSON.parse(JSON.stringify(body(copy)))
  expect(sent.goodsVO).toEqual({
    name: '连衣裙',
    goodsSn: '',
    year: 2025.5,
    sex: 0,
    enableSkuBarCode: 1,
    enableSkuStorageLocation: 0,
  })
  expect(sent).toMatchObject({
    goodsExtra: {},
    deleteGoodsSkuIds: [],
  })
  // Two SKUs would answer one scan.
  expect(sent.goodsSkuVOList[0]).not.toHaveProperty('skuBarCode')
})
