/*
 * Builds the ticket templates a user can choose from. Each layout is combined with both paper
 * widths into a card that holds the choice to keep and a drawing in millimetres. The drawing is
 * made from the layout's field names, one text line each, with the QR code above or below them. A
 * company's own templates are brought into the same shape by ownTemplate, but get no drawing here.
 */
import type { LabelTemplate } from '../printing.api'
import type { LabelDesign, LabelItem, TemplateCard } from './labelDesign'

/** How bundle tickets are laid out. */
export interface TicketTemplate {
  text: string
  /** Paper: 1 is 70 mm wide, 2 is 80 mm. */
  workTicketTemplateType: number
  /**
   * A type from LAYOUTS, or the templateType of an own template.
   */
  workTicketPrintType: number
  /** Of a template of the company's own. */
  templateId?: number
}

/**
 * Same paper and layout as the first card below, but with a shorter text, so comparing by text
 * does not match them.
 */
export const USUAL_TEMPLATE: TicketTemplate = {
  text: '70mm，二维码',
  workTicketTemplateType: 1,
  workTicketPrintType: 1,
}

/** The server knows it by its type alone. */
export const ownTemplate = ({ id, name, templateType }: LabelTemplate): TicketTemplate => ({
  templateId: id,
  text: name,
  workTicketTemplateType: Number(templateType),
  workTicketPrintType: Number(templateType),
})

interface Layout {
  type: number
  text: string
  /** What the ticket tells, for its drawing. */
  fields: string
  /** Side of the code in millimetres. */
  code?: number
  /**
   * Puts the code above the text; otherwise it stands below.
   */
  codeFirst?: boolean
}

const ALL = '货号 颜色 尺码 数量 扎号 床次'

/**
 * The order here is the order of the cards. The type is what a request carries, so rows may move
 * but must keep their numbers.
 */
const LAYOUTS: Layout[] = [
  { type: 1, text: '二维码(头部)', fields: ALL, codeFirst: true },
  { type: 5, text: '二维码(尾部)', fields: ALL },
  { type: 2, text: '印花绣花裁片', fields: '货号 颜色 尺码 数量 印花 绣花' },
  { type: 3, text: '烫钻', fields: '货号 颜色 尺码 数量 烫钻' },
  { type: 4, text: '压褶', fields: '货号 颜色 尺码 数量 压褶' },
  { type: 6, text: '关键信息-二维码（尾部）', fields: '货号 颜色 尺码 扎号' },
  { type: 7, text: '关键信息-总数-二维码（尾部）', fields: '货号 颜色 尺码 扎号 总数' },
  { type: 10, text: '简版-货号-二维码-32（尾部）', fields: '货号 尺码 数量', code: 32 },
  { type: 11, text: '简版-批次号-二维码-32（尾部）', fields: '批次号 尺码 数量', code: 32 },
  { type: 8, text: '简版-货号-二维码-40（尾部）', fields: '货号 尺码 数量', code: 40 },
  { type: 9, text: '简版-批次号-二维码-40（尾部）', fields: '批次号 尺码 数量', code: 40 },
  { type: 12, text: '部位-二维码（尾部）', fields: '货号 颜色 尺码 数量 部位' },
]

const LINE = 9
const MARGIN = 5

function draw({ fields, code = 30, codeFirst }: Layout, width: number): LabelDesign {
  // Names are split at single spaces; a doubled space would add an empty line to the drawing.
  const names = fields.split(' ')
  // With a 30 mm code on top the text starts at 5 + 30 + 5 = 40.
  const textTop = MARGIN + (codeFirst ? code + MARGIN : 0)
  const lines = names.map((name, index): LabelItem => ({
    labelName: 'text',
    x: MARGIN,
    y: textTop + index * LINE,
    width: width - 2 * MARGIN,
    height: LINE,
    paperAlign: 'LEFT',
    font: 'SIMPLIFIED_CHINESE',
    xMultiplication: 'MUL_2',
    content: `${name}：`,
  }))
  // Below six lines the code starts at 5 + 54 + 5 = 64.
  const codeTop = codeFirst ? MARGIN : textTop + names.length * LINE + MARGIN
  const qrCode: LabelItem = {
    labelName: 'qrcode',
    x: (width - code) / 2,
    y: codeTop,
    width: code,
    height: code,
  }
  // The three margins are top, bottom and between text and code, so the height is the same in
  // either order: six fields give 54 + 30 + 15 = 99.
  return { width, height: names.length * LINE + code + 3 * MARGIN, items: [...lines, qrCode] }
}

/** Each layout on either paper. */
export const TICKET_TEMPLATES = LAYOUTS.flatMap(layout =>
  [70, 80].map((width, index): TemplateCard<TicketTemplate> => {
    // The index gives the paper number: 70 mm is index 0 and paper 1, 80 mm is paper 2.
    const text = `${width}mm，${layout.text}`
    return {
      choice: { text, workTicketTemplateType: index + 1, workTicketPrintType: layout.type },
      text,
      design: draw(layout, width),
    }
  }),
)
