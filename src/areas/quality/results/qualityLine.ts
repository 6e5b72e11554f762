// @unocss-include
import type { UploadItem } from '@/common/attachments'
import type { TableColumn } from '@/kit/table/types'
import { RESULT, type CountedLine, type Result } from './counts'

export interface LineProcess {
  workProcessId: number
  workProcessName: string
  workProcessItem?: number
}

/** Who has registered pieces on a process. */
export interface ProcessWorker {
  businessUid: number
  businessUName: string
  ticketSn?: string
  skuId?: number
}

/** A process of the inspected document. */
export interface WorkedProcess extends LineProcess {
  workProcessBusinessUserList?: ProcessWorker[]
}

/** A colour and size of a document. */
export interface SkuFields {
  goodsId?: number | ''
  skuId?: number | ''
  colorId?: number | ''
  colorName?: string
  sizeId?: number | ''
  sizeName?: string
}

/** Of a row that tells more, only what it is about. */
export const skuOf = ({ goodsId, skuId, colorId, colorName, sizeId, sizeName }: SkuFields): SkuFields => ({
  goodsId,
  skuId,
  colorId,
  colorName,
  sizeId,
  sizeName,
})

/** Pieces of one colour and size that share a fault: what all documents about quality consist of. */
export interface QualityLine extends SkuFields, CountedLine {
  /** Processes at which it went wrong. */
  workProcessList?: WorkedProcess[]
  problemId?: number | ''
  problemName?: string
  remark?: string
  attachmentList?: UploadItem[]
}

export const RESULT_TEXTS: Record<Result, { text: string; ink: string }> = {
  [RESULT.GOOD]: { text: '合格', ink: 'text-success-ink' },
  [RESULT.DEFECT]: { text: '次品', ink: 'text-warning-ink' },
  [RESULT.SCRAP]: { text: '废品', ink: 'text-danger' },
}
export const RESULT_CHOICES = Object.entries(RESULT_TEXTS).map(([value, { text }]) => ({
  value: Number(value) as Result,
  text,
}))

export const isBad = ({ type }: { type?: Result | '' }) => type === RESULT.DEFECT || type === RESULT.SCRAP

/** What is left of a line that turns out to be good. */
export const WITHOUT_FAULT = {
  workProcessList: [],
  problemId: '',
  problemName: '',
  remark: '',
  attachmentList: [],
} satisfies Partial<QualityLine>

/** A cell with a `text` of its own shows that; one that can be `open`ed has an arrow while it can be changed. */
export interface LineColumn<Line> extends TableColumn<Line> {
  text?: (line: Line) => string
  open?: (line: Line) => unknown
}

/** Columns that say how many pieces there are of what; what is said about a fault changes no number. */
export const COUNTING: readonly string[] = ['colorName', 'sizeName', 'type', 'number']

export const namesOf = (processes?: readonly { workProcessName: string }[]) =>
  processes?.map(({ workProcessName }) => workProcessName).join('、') ?? ''

const picked = { customEditCell: true }
/** The columns that several of these tables have. */
export const LINE_COLUMNS = {
  add: { field: 'add', title: '新增', width: 44, align: 'center', fixed: 'left', ...picked },
  color: { field: 'colorName', title: '颜色', width: 66, fixed: 'left', ...picked },
  size: { field: 'sizeName', title: '尺码', width: 58, fixed: 'left', ...picked },
  ticket: { field: 'ticketSn', title: '菲票', width: 120 },
  type: { field: 'type', title: '类型', width: 62, ...picked },
  number: { field: 'number', title: '数量', width: 64, number: true, align: 'right' },
  processes: { field: 'workProcessList', title: '问题工序', width: 96, ...picked },
  reason: { field: 'problemName', title: '问题原因', width: 96, ...picked },
  remark: {
    field: 'remark',
    title: '说明',
    width: 110,
    tagType: 'textarea',
    popupTitle: '编辑说明',
    popupPlaceholder: '输入说明',
  },
  files: { field: 'attachmentList', title: '附件', width: 120, tagType: 'attachment', maxCount: 3 },
  delete: { field: 'delete', title: '操作', width: 52, align: 'center', ...picked },
} satisfies Record<string, TableColumn>
