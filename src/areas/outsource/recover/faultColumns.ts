import { isBad, LINE_COLUMNS, namesOf, type LineColumn, type QualityLine } from '@/areas/quality'

const ofBad = (text: (line: QualityLine) => string | undefined) => (line: QualityLine) =>
  isBad(line) ? text(line) || '-' : ''

/** What went wrong, and why. */
export const FAULT_COLUMNS: LineColumn<QualityLine>[] = [
  { ...LINE_COLUMNS.processes, text: ofBad(line => namesOf(line.workProcessList)) },
  { ...LINE_COLUMNS.reason, text: ofBad(line => line.problemName) },
]

const OF_FAULTS = ['workProcessList', 'problemName', 'attachmentList']

/** Of a good piece there is no fault to tell. */
export const mayTell = (line: QualityLine, field: string) => !OF_FAULTS.includes(field) || isBad(line)
