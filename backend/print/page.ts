/*
 * Builds the page that shows a print request as a table. The figures found for its type are turned
 * into a title and facts, then joined with the number, names, tickets, parts and print time as
 * pairs of label and value. The pairs hold raw values until `line` escapes them at the very end,
 * so new rows must not be escaped beforehand.
 */
import { DOCUMENT_NAMES } from '@/areas/print/log/documentNames'
import { summaryOf } from '@/areas/print/log/taskSummary'
import type { PrintRequest } from '@/areas/print/printing.api'
import { timeOrDash } from '@/common/dates'
import { printTypeOf } from '@/common/printTypes'
import { company, now } from '../company'
import { FIGURES } from './figures'

/**
 * Only null and undefined become a dash; 0 stays 0. The four special characters become numeric
 * references, so a less-than sign turns into number 60.
 */
const escaped = (text: unknown) =>
  String(text ?? '-').replace(/[&<>"]/g, character => `&#${character.charCodeAt(0)};`)

/**
 * HTML allows the closing tags of rows and cells to be left out, so each row ends where the next
 * begins.
 */
const line = ([label, value]: [string, unknown]) => `<tr><th>${escaped(label)}<td>${escaped(value)}`

/** The tickets among what was asked for, each as often as it is wanted. */
function tickets({ bundleSnList = [], customBundleSnList = [], dtIds = [], times = 1 }: PrintRequest) {
  // Custom bundles bring their own count of sheets, whereas the plain ones below all share
  // `times`: two bundles with a `times` of 3 give two rows of 3 copies each.
  const labels = customBundleSnList.map(({ sn, number }) => [`扎号 ${sn}`, `${number} 张`])
  const bundles = bundleSnList.map(sn => [`扎号 ${sn}`, `${times} 份`])
  return [...labels, ...bundles, ...dtIds.map(id => [`返修明细 ${id}`, '1 份'])] as [string, string][]
}

/** A document as it is printed, for whoever wants to see it first. */
export function printedPage(asked: PrintRequest) {
  const type = printTypeOf(asked.orderType)
  // The remark is kept apart because it goes below the table. A type without figures still reaches
  // summaryOf, with an empty object.
  const { remark, ...figures } = (type && FIGURES[type]?.(asked)) ?? {}
  const { title, facts } = summaryOf(type, figures)
  const { userName, goodsName, goodsSn } = figures
  // The facts come last in the object, so one with the same label as an earlier entry replaces its
  // value in place and adds no second row. A missing number or name spreads to nothing and leaves
  // no row.
  const rows: [string, unknown][] = [
    ...Object.entries({
      ...(asked.orderSn && { 单号: asked.orderSn }),
      ...(userName && { 员工: userName }),
      ...(goodsName && { 商品: goodsName, 货号: goodsSn }),
      ...facts,
    }),
    ...tickets(asked),
    ...(asked.workTicketPartList?.length
      ? [['部位', asked.workTicketPartList.join('、')] as [string, string]]
      : []),
    ['打印时间', timeOrDash(now())],
  ]
  // The document's own name comes before the summary's title, which steps in when there is none.
  // Heading, company name and remark do not pass through `line`, so each is escaped here.
  return `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<style>body{margin:24px 20px;font:14px/1.6 sans-serif;color:#111}h1{font-size:20px;margin:0 0 4px;text-align:center}
p{margin:0 0 16px;text-align:center;color:#555}table{width:100%;border-collapse:collapse;margin-bottom:16px}
th,td{border:1px solid #999;padding:6px 8px;text-align:left}th{width:35%;font-weight:400;color:#555}</style>
<h1>${escaped((type && DOCUMENT_NAMES[type]) ?? title)}</h1><p>${escaped(company().name)}</p>
<table>${rows.map(line).join('')}</table>${remark ? `\n备注：${escaped(remark)}` : ''}`
}
