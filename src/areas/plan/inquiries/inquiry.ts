/*
 * Turns inquiries into what lists, filters and pages show: states with text and colour, tabs with
 * counts, the facts of a style, and the asked factories as pickers hold them. The one table `TABS`
 * feeds both the tabs and the choices, so a row added there turns up in both. Missing facts and
 * counts are filled in here, as a word or as 0, so that the screens need not check for them.
 */
import type { ChosenSupplier } from '@/areas/partner'
import type { StateOption } from '@/common/states/documentStates'
import type { ListTab } from '@/kit/list/listTab'
import { QUOTATION_STATE } from '../quotations/quotations.api'
import { INQUIRY_STATE, type InquiryCounts, type PriceInquiry } from './inquiries.api'

export const inquiryStates: StateOption[] = [
  { val: INQUIRY_STATE.DRAFT, text: '草稿', color: 'blue' },
  { val: INQUIRY_STATE.WAIT_QUOTE, text: '待报价', color: 'lightRed' },
  { val: INQUIRY_STATE.QUOTING, text: '进行中', color: 'orange' },
  { val: INQUIRY_STATE.FINISHED, text: '已完成', color: 'green' },
  { val: INQUIRY_STATE.REVOKED, text: '撤销', color: 'gray' },
]
export const quotationStates: StateOption[] = [
  { val: QUOTATION_STATE.WAIT_QUOTE, text: '待报价', color: 'lightRed' },
  { val: QUOTATION_STATE.WAIT_AUDIT, text: '待审核', color: 'orange' },
  { val: QUOTATION_STATE.AGREED, text: '已同意', color: 'green' },
  { val: QUOTATION_STATE.REFUSED, text: '已拒绝', color: 'red' },
  { val: QUOTATION_STATE.REVOKED, text: '已撤销', color: 'gray' },
]
/**
 * Gives undefined for a state that is not in the list, which callers have to allow for.
 */
export const stateIn = (states: readonly StateOption[], state: number) =>
  states.find(({ val }) => val === state)

/** Two of them go by the quotations of an inquiry, the others by its own state. */
const TABS: [text: string, state: number, count?: keyof InquiryCounts][] = [
  ['默认', 0],
  ['草稿', INQUIRY_STATE.DRAFT],
  ['待报价', INQUIRY_STATE.WAIT_QUOTE, 'waitQuotationCount'],
  ['待审核', QUOTATION_STATE.WAIT_AUDIT, 'waitAuditCount'],
  ['已拒绝', QUOTATION_STATE.REFUSED],
  ['进行中', INQUIRY_STATE.QUOTING, 'inQuotationCount'],
  ['已完成', INQUIRY_STATE.FINISHED],
  ['撤销', INQUIRY_STATE.REVOKED],
]
/**
 * Only a row that names a counter gets a `count`. "默认" has no such key at all, while "待报价" shows 0
 * when `waitQuotationCount` is missing.
 */
export const inquiryTabs = (counts: InquiryCounts): ListTab[] =>
  TABS.map(([title, value, count]) => ({
    value,
    title,
    color: 'var(--warning-ink)',
    ...(count && { count: counts[count] ?? 0 }),
  }))
/**
 * Leaves out "默认", whose 0 is no state to choose. It is dropped by its place, so it has to stay
 * the first row.
 */
export const INQUIRY_CHOICES = TABS.slice(1).map(([text, value]) => ({ value, text }))

/** "2024上" is the first half of the year. */
export function yearText(year?: number | string) {
  // 2024.5 becomes "2024.5" and then "2024下"; 2024 becomes "2024上". Undefined, 0 and empty text
  // all end as "无".
  const text = String(year || '')
  if (!text) return '无'
  return text.includes('.5') ? `${text.split('.5')[0]}下` : `${text}上`
}
/**
 * A missing or other number finds nothing here, and `styleFacts` then says "通款".
 */
const SEXES: Record<number, string> = { 1: '男', 2: '女' }

type AskedStyle = Pick<
  PriceInquiry,
  | 'brandName'
  | 'categoryName'
  | 'seasonName'
  | 'composition'
  | 'rangesName'
  | 'designerName'
  | 'followerName'
  | 'goodsYear'
  | 'goodsSex'
>
/** What a factory has to know of a style. */
export const styleFacts = (style: AskedStyle) => ({
  品牌: style.brandName || '无',
  分类: style.categoryName || '无',
  性别: SEXES[Number(style.goodsSex)] ?? '通款',
  季节: style.seasonName || '无',
  年份: yearText(style.goodsYear),
  成分: style.composition || '无',
  波段: style.rangesName || '无',
  设计师: style.designerName || '无',
  跟单员: style.followerName || '无',
})

/** As pickers hold them: whole, so that those on later pages of the list stay chosen. */
export const askedFactories = (inquiry?: Pick<PriceInquiry, 'factories'>): ChosenSupplier[] =>
  (inquiry?.factories ?? []).map(({ factoryId: id, factoryName: name = '' }) => ({ id, name }))
