/*
 * Prints the bills of one supplier within a period as a PDF. The bills become lines of text,
 * closed by a line of totals, and the lines are cut into pages that repeat the title and the
 * column heads. Positions are worked out by hand, so the row count, the row height and the start
 * of the rows belong together.
 */
import { exportSupplierRecordSharePdf } from '@/areas/finance/statement/statement.api'
import { formatTime } from '@/common/dates'
import { numberToCurrency } from '@/common/numberText'
import { documentName } from '../books/Documents'
import { company } from '../company'
import { suppliers } from '../partner/suppliers'
import { pdfOfTexts, type PdfText } from '../server/pdf'
import { servePdf } from '../serve'
import { billsOf, sumsOf } from './bills'

/**
 * The last row of a full page stands at 118 + 39 * 17 = 781; more rows would go further down.
 */
const ROWS_PER_PAGE = 40
const DAY = 'YYYY-MM-DD'

/**
 * The amounts stand at 380, 468 and 556, marked as right.
 */
const row = (y: number, [date, sn, kind, ...amounts]: string[]): PdfText[] => [
  { x: 40, y, text: date ?? '' },
  { x: 110, y, text: sn ?? '' },
  { x: 200, y, text: kind ?? '' },
  ...amounts.map((text, index) => ({ x: 380 + index * 88, y, text, right: true })),
]

servePdf(exportSupplierRecordSharePdf, ({ body }) => {
  const { supplierId, createTimeBegin: begin, createTimeEnd: end } = body
  const bills = billsOf({ supplierId }, begin, end)
  const { totalNeedAmount, totalRealAmount, totalDueAmount } = sumsOf(bills)
  const money = (...amounts: number[]) => amounts.map(amount => numberToCurrency(amount, true))
  const lines = [
    ...bills.map(bill => [
      formatTime(bill.businessTime, DAY),
      bill.sn,
      documentName(bill.sn),
      ...money(bill.needAmount, bill.realAmount, sumsOf([bill]).totalDueAmount),
    ]),
    ['合计', '', '', ...money(totalNeedAmount, totalRealAmount, totalDueAmount)],
  ]
  // The totals count as a line: 40 bills make 41 lines and so 2 pages, and no bills still make 1.
  const pages = Array.from({ length: Math.ceil(lines.length / ROWS_PER_PAGE) }, (_, page) => [
    { x: 40, y: 50, size: 16, text: `${suppliers.get(supplierId).supplierName}的对账单` },
    { x: 40, y: 72, text: `${company().name}　${formatTime(begin, DAY)} 至 ${formatTime(end, DAY)}` },
    ...row(100, ['日期', '单号', '类型', '应付金额', '实付金额', '欠款']),
    ...lines
      .slice(page * ROWS_PER_PAGE, (page + 1) * ROWS_PER_PAGE)
      .flatMap((line, index) => row(118 + index * 17, line)),
  ])
  return pdfOfTexts(pages)
})
