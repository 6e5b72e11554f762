import { reactive } from 'vue'
import { createList, type Brand, type SelectedValueRow, type ValueType } from '@/areas/basedata'
import { readNodes, type NodeAudit, type NodeForm } from '@/areas/nodes'
import type { UploadItem } from '@/common/attachments'
import type { HeldAttribute } from '../attributes/attributes'
import type { AttributeDefinition } from '../attributes/attributes.api'
import { toBomLine, type BomLine } from '../bom/bomLine'
import type { StoredLocations } from '../goodsLists.api'
import type { GoodsPart } from '../instructions/instructions'
import { locationsOfSkus, locationsOfStyle } from '../locations/storedLocations'
import { COST_PRICES } from './goodsPrices'
import type { GoodsColorPicture, GoodsExtra, GoodsHeader, GoodsPrices, GoodsRecord } from './goodsRecord'
import { recognise } from './styleValues'

/** A colour in a size; without an id until the style is saved with it. */
export interface StyleSku {
  id?: number
  skuBarCode: string
  /** Another SKU has the barcode. */
  isTaken?: boolean
}

/** What a style gets that has no colour, size or brand of its own. */
export interface StyleDefaults {
  color?: SelectedValueRow
  size?: SelectedValueRow
  brand?: Brand
}

type TypedPrices = { [Price in keyof GoodsPrices]: number | '' }

/** The year stands without its half. */
export interface StyleHeader extends Omit<GoodsHeader, 'year' | keyof GoodsPrices>, TypedPrices {
  year: number | ''
  yearRanges: 1 | 2
  syncIs: number
}

/** What an editor holds of a style. Colours and sizes are named by their keys in all but their own lists. */
export interface StyleForm {
  /** Absent for a new style, also one that begins as a copy. */
  id?: number
  header: StyleHeader
  extra: GoodsExtra
  /** Whether another style has them. */
  taken: Record<'goodsSn' | 'designSn' | 'barCode', boolean>
  /** As it was loaded. */
  loadedExtra: GoodsExtra
  defaults: StyleDefaults
  colors: SelectedValueRow[]
  sizes: SelectedValueRow[]
  /** All colours and sizes that the style has had since it was loaded. */
  known: Record<ValueType, SelectedValueRow[]>
  /** By the keys of colour and size. What leaves the style stays here, since it may come back. */
  skus: Record<string, StyleSku>
  pictures: UploadItem[]
  colorPictures: GoodsColorPicture[]
  attachments: UploadItem[]
  /** 1 while nobody may change the bill of material. */
  bomState: number
  bom: BomLine[]
  nodes: NodeForm[]
  /** Of the nodes as they were loaded. */
  nodeIds: number[]
  nodeAudit?: NodeAudit
  nodeAttachments: UploadItem[]
  parts: GoodsPart[]
  /** Where it lies, as a whole and by SKU; the header says which of them counts. */
  locations: StoredLocations[]
  skuLocations: StoredLocations[]
  /** The fields that the company has added, and what the style has in them. */
  definitions: AttributeDefinition[]
  attributes: HeldAttribute[]
}

export const skuKey = (colorKey: number, sizeKey: number) => `${colorKey}:${sizeKey}`

export function newStyle(): StyleForm {
  return {
    header: {
      name: '',
      goodsSn: '',
      year: new Date().getFullYear(),
      yearRanges: 1,
      isOnSale: 1,
      syncIs: 0,
      enableSkuBarCode: 0,
      enableSkuStorageLocation: 0,
    },
    taken: { goodsSn: false, designSn: false, barCode: false },
    extra: {},
    loadedExtra: {},
    defaults: {},
    colors: [],
    sizes: [],
    known: { color: [], size: [] },
    skus: {},
    pictures: [],
    colorPictures: [],
    attachments: [],
    bomState: 0,
    bom: [],
    nodes: reactive([]),
    nodeIds: [],
    nodeAttachments: [],
    parts: [],
    locations: [],
    skuLocations: [],
    definitions: [],
    attributes: [],
  }
}

/** The second half of a year ends in ".5". */
function splitYear(year: GoodsHeader['year']): Pick<StyleHeader, 'year' | 'yearRanges'> {
  const number = Number(year ?? '')
  return { year: Math.floor(number) || '', yearRanges: number % 1 ? 2 : 1 }
}

export function loadStyle({ goodsDTO, ...record }: GoodsRecord): StyleForm {
  const { bomState = 0, ...header } = goodsDTO
  const lines = record.goodsSkuDTOList ?? []
  const colors = createList('color', lines)
  const sizes = createList('size', lines)
  const stored = record.storehouseStoreLocations ?? []
  const nodes = record.goodsWorkProcessVOList ?? []
  return {
    id: header.id,
    header: { ...newStyle().header, ...header, ...splitYear(header.year) },
    taken: newStyle().taken,
    extra: { ...record.goodsExtra },
    loadedExtra: { ...record.goodsExtra },
    defaults: {},
    colors,
    sizes,
    known: { color: colors, size: sizes },
    skus: Object.fromEntries(
      lines.map(({ id, colorId, sizeId, skuBarCode }) => [
        skuKey(colorId, sizeId),
        { id, skuBarCode: skuBarCode ?? '' },
      ]),
    ),
    pictures: record.goodsImgVOList ?? [],
    colorPictures: record.goodsColorImgList ?? [],
    attachments: record.goodsAttachmentVOList ?? [],
    bomState,
    bom: (record.goodsMaterialList ?? []).map(toBomLine).sort((a, b) => a.materialId - b.materialId),
    nodes: reactive(readNodes(nodes)),
    nodeIds: nodes.flatMap(({ id }) => id ?? []),
    nodeAudit: record.workProcessAuditInfo,
    nodeAttachments: record.goodsWorkProcessAttachmentList ?? [],
    parts: record.goodsPartList ?? [],
    locations: locationsOfStyle(stored),
    skuLocations: locationsOfSkus(stored, lines),
    definitions: [],
    attributes: record.businessAttributeValues ?? [],
  }
}

/**
 * A new style that begins as another one. Its nodes come along for who may edit them, and its costs for who may save
 * them. A barcode belongs to one style, and to one of its SKUs.
 */
export function copyStyle(
  record: GoodsRecord,
  { editsNodes, seesCosts }: { editsNodes: boolean; seesCosts: boolean },
): StyleForm {
  const style = loadStyle(record)
  // Documents hold the SKUs of the other style: whatever the copy begins with can leave it.
  const free = (values: SelectedValueRow[]) => values.map(value => ({ ...value, skuIds: [] }))
  const [colors, sizes] = [free(style.colors), free(style.sizes)]
  const costs = seesCosts ? {} : Object.fromEntries(COST_PRICES.map(price => [price, '']))
  return {
    ...style,
    id: undefined,
    colors,
    sizes,
    known: { color: colors, size: sizes },
    header: {
      ...style.header,
      ...costs,
      id: undefined,
      goodsSn: '',
      barCode: undefined,
      designSn: undefined,
    },
    skus: Object.fromEntries(
      Object.entries(style.skus).map(([key, sku]) => [key, { ...sku, skuBarCode: '' }]),
    ),
    extra: {},
    loadedExtra: {},
    bomState: 0,
    nodes: editsNodes ? style.nodes : reactive([]),
    nodeIds: [],
    nodeAudit: undefined,
  }
}

type Values = Pick<StyleForm, 'colors' | 'sizes' | 'defaults' | 'known'>

/** The colours and sizes in force: the default one where none was chosen. */
export const colorsOf = ({ colors, defaults, known }: Values) =>
  colors.length > 0 ? colors : recognise([defaults.color ?? []].flat(), known.color)
export const sizesOf = ({ sizes, defaults, known }: Values) =>
  sizes.length > 0 ? sizes : recognise([defaults.size ?? []].flat(), known.size)
