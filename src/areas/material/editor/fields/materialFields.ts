import { BARCODE_MAX_LEN, BARCODEREG } from '@/common/constants'
import { FABRIC_TYPE } from '@/common/fabric'
import type { Amount, MaterialDraft } from '../materialDraft'
import { fabricTypeOf } from '../prices/priceCalculator'

const { KNIT, WOVEN } = FABRIC_TYPE

type FieldOf<Value> = {
  [Field in keyof MaterialDraft]: [Value, MaterialDraft[Field]] extends [MaterialDraft[Field], Value]
    ? Field
    : never
}[keyof MaterialDraft]

interface Field {
  label: string
  placeholder?: string
  /** Kinds of fabric that have it; without any, all materials do. */
  of?: readonly number[]
  /** Kinds of fabric that need it. */
  neededBy?: readonly number[]
}

export interface NumberFieldOfMaterial extends Field {
  key: FieldOf<Amount>
  places: number
  max?: number
}

export interface TextFieldOfMaterial extends Field {
  key: FieldOf<string>
  maxlength: number
}

export type MaterialField = NumberFieldOfMaterial | TextFieldOfMaterial

export const CONVERSION_RATE: MaterialField = { key: 'conversionRate', label: '转换系数', places: 4 }
export const EMPTY_GAP_RATE: MaterialField = {
  key: 'emptyGapRate',
  label: '空差比(%)',
  places: 2,
  placeholder: '0%',
  of: [WOVEN],
  neededBy: [WOVEN],
}

const figures: MaterialField[] = [
  { key: 'fabricWidth', label: '幅宽(cm)', places: 2, neededBy: [KNIT, WOVEN] },
  { key: 'composition', label: '面料成分', maxlength: 30 },
  { key: 'postProcess', label: '后处理', maxlength: 200 },
  { key: 'part', label: '使用部位', maxlength: 30 },
  { key: 'gramWeight', label: '克重(g/㎡)', places: 2, of: [KNIT, WOVEN], neededBy: [KNIT, WOVEN] },
  { key: 'qunce', label: '安数', places: 1, of: [WOVEN] },
  { key: 'meterOutput', label: '出米数', places: 2, of: [KNIT] },
  { key: 'rollWeight', label: '卷重(kg)', places: 2, of: [KNIT] },
  { key: 'paperBucket', label: '纸筒(kg)', places: 2, of: [KNIT], neededBy: [KNIT] },
  { key: 'weight', label: '净重(kg)', places: 4, of: [KNIT] },
  { key: 'emptyGap', label: '空差(kg)', places: 2, of: [KNIT], neededBy: [KNIT] },
  { key: 'multiplyingPower', label: '领料建议倍率(%)', places: 0, max: 1000, placeholder: '0%' },
]

/** What is typed of a material beside its names and prices, as far as its kind has it. */
export const figuresOf = (material: MaterialDraft) =>
  figures.filter(({ of }) => !of || of.includes(fabricTypeOf(material)))

export const isNeeded = ({ neededBy }: MaterialField, material: MaterialDraft) =>
  neededBy?.includes(fabricTypeOf(material)) ?? false

/** How quantities to be picked are rounded up, from 1 on. */
export const ROUND_WAYS = ['向上取整10', '向上取整100', '向上取整1000']
export const roundWayText = (way = 0) => ROUND_WAYS[way - 1] ?? ''

/** What is kept of a typed barcode. */
export const barcodeOf = (text: string) => text.slice(0, BARCODE_MAX_LEN).replace(BARCODEREG, '')
