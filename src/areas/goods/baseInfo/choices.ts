/**
 * Holds the fixed choices of a style and turns stored values into their texts.
 */
export const SEX_OPTIONS = [
  { value: 0, text: '通款' },
  { value: 1, text: '男款' },
  { value: 2, text: '女款' },
]

/** Where a style comes from. */
export const sampleSourceList = [
  { value: 1, text: '自研' },
  { value: 2, text: '买手' },
  { value: 3, text: '外供' },
  { value: 4, text: '改款' },
]

export const HALF_YEARS = [
  { value: 1, text: '上半年' },
  { value: 2, text: '下半年' },
] as const

/**
 * Compares strictly: a value outside the list, or a number held as text, gives undefined.
 */
const textIn = (choices: readonly { value: number; text: string }[]) => (chosen?: number | null) =>
  choices.find(({ value }) => value === chosen)?.text

export const formatterSex = textIn(SEX_OPTIONS)
export const formatterSampleSource = textIn(sampleSourceList)

/**
 * Without a year the half alone gives no text.
 */
export const formatterYear = (year?: number | string | null, half?: number) =>
  Number(year) ? `${year}${half === 1 ? '上半年' : '下半年'}` : ''
