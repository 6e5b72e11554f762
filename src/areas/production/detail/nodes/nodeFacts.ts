/*
 * Turns a production node into texts for display: its status with a colour class, its span of days
 * and its labelled figures. The functions only read the node, and missing counts read as 0.
 */
import { REPORT_TYPE } from '@/areas/nodes'
import { formatTime } from '@/common/dates'
import type { ShownNode } from './shownNodes'

const FINISHED = 2

/**
 * The finished state is tested first, so a finished node without any report still reads 已完成.
 */
export function nodeStatus({ state, reportTimes }: ShownNode) {
  if (state === FINISHED) return { text: '已完成', color: 'text-success-ink' }
  return reportTimes ? { text: '进行中', color: 'text-ink-2' } : { text: '未开始', color: 'text-warning-ink' }
}

/** From the first report to the last. */
export function nodeDays({ beginTime, endTime }: ShownNode) {
  // Without a first report the end is not looked at; with a first one alone, the end reads - - -.
  if (!beginTime) return '未开始'
  const day = (time?: number) => formatTime(time, 'YYYY-MM-DD', '- - -')
  return `${day(beginTime)} 至 ${day(endTime)}`
}

function reported(node: ShownNode): Record<string, string | number> {
  if (node.reportType === REPORT_TYPE.PERCENT) return { 整体进度: `${node.endTotalReportProgress ?? 0}%` }
  const isWhole = node.reportType === REPORT_TYPE.WHOLE
  return { 累计汇报: (isWhole ? node.sumTotalReportNumber : node.sumReportNumber) ?? 0 }
}

/** What was reported, and what was sent out and came back. */
export function nodeFigures(node: ShownNode) {
  // `outWardTimes` gets no default because a zero or missing value drops both outward rows; 2
  // batches out and none back read 2/0.
  const { outWardTimes, recoverTimes = 0, outWardNumber = 0, recoverNumber = 0 } = node
  return {
    汇报: `${node.reportTimes ?? 0}次`,
    ...reported(node),
    ...(outWardTimes && {
      '外发/回收批次': `${outWardTimes}/${recoverTimes}`,
      '外发/回收数量': `${outWardNumber}/${recoverNumber}`,
    }),
  }
}
