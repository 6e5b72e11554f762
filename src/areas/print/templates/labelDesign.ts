import { parseJson } from '@/common/requests/parseJson'
import { isRecord } from '@/common/values'
import type { LabelTemplate } from '../printing.api'

/** What stands on a label. Places and sizes are in millimetres. */
export interface LabelItem {
  labelName: 'text' | 'barcode' | 'image' | 'qrcode'
  x: number
  y: number
  width: number
  height: number
  /** Such as "ROTATION_90". */
  rotation?: string
  font?: string
  /** "MUL_1" to "MUL_4". */
  xMultiplication?: string
  /** "DISABLE" for a barcode without its digits. */
  readabel?: string
  /** "LEFT", "RIGHT"; anything else is centred. */
  paperAlign?: string
  /** A fixed text, or an example of a field. */
  content?: string
  /** Set for a field of the data. */
  param?: string
  fieldName?: string
  param_pre?: string
  param_suffix?: string
  paramList?: { param_pre?: string; text?: string; param_suffix?: string }[]
  src?: string
}

export interface LabelDesign {
  width: number
  height: number
  items: LabelItem[]
}

/** A template to choose. */
export interface TemplateCard<Choice> {
  choice: Choice
  text: string
  note?: string
  design: LabelDesign
}

function readDesign({ jsonContent }: LabelTemplate): LabelDesign | undefined {
  const design = parseJson(jsonContent)
  if (!isRecord(design) || !isRecord(design.document) || !Array.isArray(design.content)) return undefined
  const { width, height } = design.document
  const items = design.content.filter(isRecord) as unknown as LabelItem[]
  return { width: Number(width), height: Number(height), items }
}

/** One whose design cannot be read is left out, and the others stay. */
export const readTemplates = (templates: LabelTemplate[]) =>
  templates.flatMap(template => {
    const design = readDesign(template)
    return design ? { template, design } : []
  })

const field = (before = '', name = '', after = '') => `${before}<${name}>${after}`

export function itemText({ content, param, fieldName, param_pre, param_suffix, paramList }: LabelItem) {
  if (paramList?.length)
    return paramList.map(part => field(part.param_pre, part.text, part.param_suffix)).join('')
  return param ? field(param_pre, fieldName || content, param_suffix) : (content ?? '')
}

/** Dots in a millimetre. */
export const DOTS = 4

export function fontSize({ font, xMultiplication }: LabelItem) {
  const times = Number(/^MUL_([1-4])$/.exec(xMultiplication ?? '')?.[1] ?? 5)
  return times * (font === 'SIMPLIFIED_CHINESE' ? 12 : 8)
}

const DIGITS_HEIGHT = 10

/** Where an item stands, in dots. A barcode turns about its corner, anything else about its middle. */
export function placeOf({ labelName, rotation = '', readabel, ...item }: LabelItem) {
  const [x, y] = [item.x * DOTS, item.y * DOTS]
  const [width, height] = [item.width * DOTS, item.height * DOTS]
  const angle = Number(rotation.slice('ROTATION_'.length)) || 0
  const isBarcode = labelName === 'barcode'
  const [pivotX, pivotY] = isBarcode ? [x, y] : [x + width / 2, y + height / 2]
  return {
    x,
    y,
    width,
    height: isBarcode && readabel !== 'DISABLE' ? height + DIGITS_HEIGHT : height,
    transform: `rotate(${angle} ${pivotX} ${pivotY})`,
  }
}
