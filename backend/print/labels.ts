/*
 * Offers the label templates and writes the commands for a label printer. Templates are put
 * together from shared items, and their layout travels as a JSON string. The list endpoint chooses
 * by order type, while labelCommands looks up a care label by id and makes one label for each
 * bundle.
 */
import { getTscTemplates, type PrintRequest } from '@/areas/print/printing.api'
import type { LabelItem } from '@/areas/print/templates/labelDesign'
import { PRINT_TYPES } from '@/common/printTypes'
import { refuse, serve } from '../serve'

/**
 * The fields are spread last, so an item can override any default, even its position.
 */
const text = (y: number, fields: Partial<LabelItem>): LabelItem => ({
  labelName: 'text',
  x: 3,
  y,
  width: 29,
  height: 5,
  font: 'SIMPLIFIED_CHINESE',
  xMultiplication: 'MUL_1',
  paperAlign: 'LEFT',
  ...fields,
})

/**
 * The width is the same for all templates; only the height is chosen, so an item's x and width
 * together have to stay within 35.
 */
const own = (id: number, name: string, height: number, content: LabelItem[], templateType = 3) => ({
  id,
  name,
  templateType,
  jsonContent: JSON.stringify({ document: { width: 35, height }, content }),
})

/**
 * Size and bundle are reused at fixed heights: they take up 10 to 15 and 16 to 21, so a template's
 * other items have to keep clear of these, as the care label does by going on at 24.
 */
const size = text(10, { param: 'sizeName', param_pre: '尺码 ', fieldName: '尺码' })
const bundle = text(16, { param: 'bundleSn', param_pre: '扎号 ', fieldName: '扎号' })
const careLabels = [
  own(1, '洗水唛（成分+尺码）', 60, [
    text(3, { content: '成分 棉95% 氨纶5%' }),
    size,
    bundle,
    text(24, { content: '30℃以下手洗' }),
    text(30, { content: '不可漂白 悬挂晾干' }),
    { labelName: 'barcode', x: 3, y: 42, width: 29, height: 10 },
  ]),
  own(2, '尺码唛', 30, [size, bundle]),
]
const tickets = [
  own(3, '锦程菲票', 50, [
    text(3, { param: 'goodsSn', param_pre: '货号 ', fieldName: '货号' }),
    size,
    bundle,
    { labelName: 'qrcode', x: 9, y: 26, width: 18, height: 18 },
  ]),
]

// The type is converted to a number before the strict comparison; any other type, or none, gets
// the tickets.
serve(getTscTemplates, ({ query }) =>
  Number(query.orderType) === PRINT_TYPES.CARE_LABEL ? careLabels : tickets,
)

/** What a label printer runs: a label for each bundle, as often as it has pieces. */
export function labelCommands({ templateId, customBundleSnList = [] }: PrintRequest) {
  const template = careLabels.find(({ id }) => id === templateId) ?? refuse('打印模板不存在或已删除')
  // Bundles of 20 and 15 pieces give two labels, printed 20 and 15 times. CLS empties the image
  // buffer first; without it the text of the label before would be printed again.
  const labels = customBundleSnList.map(
    ({ sn, number }) =>
      `CLS\r\nTEXT 24,24,"TSS24.BF2",0,1,1,"${template.name} ${sn}"\r\nPRINT 1,${number}\r\n`,
  )
  // The size and code page come once at the front, since they hold for all labels after them.
  // Without bundles only these two lines are returned.
  return `SIZE 35 mm,60 mm\r\nCODEPAGE UTF-8\r\n${labels.join('')}`
}
