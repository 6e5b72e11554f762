import { MAXNINEDIGITNUM } from './constants'
import { plainText } from './decimals'

/** What was typed, also with the wide digits of Chinese keyboards; 05 becomes 5, while 0 and 0.5 stay. */
function typedNumber(value: unknown) {
  const text = plainText(value).replace(/[．-９]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
  return text.replace(/^0(?=[^.])/, '')
}

/** A typed number with at most that many decimals, within nine digits either way. */
export function limitDecimals(value: unknown, places: number) {
  const typed = typedNumber(value).replace(/^NaN$/, '')
  // .5 is 0.5, not 5.
  const text = typed.replace(/^-?(?=\.\d)/, '$&0')
  const kept = new RegExp(`-?\\d+\\.?\\d{0,${places}}`).exec(text)?.[0] ?? text
  const number = Number(kept)
  return Math.abs(number) > MAXNINEDIGITNUM ? String(Math.sign(number) * MAXNINEDIGITNUM) : kept
}

export function limitTwoDecimalInput(value: unknown) {
  return limitDecimals(value, 2)
}

/** A typed price: no minus sign, at most that many decimals, not above `max`. */
export function formatPriceInput(
  value: unknown,
  places = 2,
  { max = MAXNINEDIGITNUM }: { max?: number } = {},
) {
  const text = typedNumber(value)
  const point = text.indexOf('.')
  const price = (point < 0 ? text : text.slice(0, point + 1 + places)).replace(/^-/, '')
  return Number(price) > max ? String(max) : price
}

/** The digits of a typed text as one number: -5 gives 5, an empty text 0. */
export function onlyPositiveInteger(value: unknown) {
  return Math.min(Number(typedNumber(value).replace(/\D/g, '')), MAXNINEDIGITNUM)
}

export function removeChinese(text: string) {
  return text.replace(/[\u4e00-\u9fa5]/g, '')
}

/** Codes hold letters, digits and "-". */
export function symbolFormatter(text: string) {
  return text.replace(/[^a-zA-Z0-9-]/g, '')
}

/** Batch numbers of production orders hold letters, digits, Chinese characters, brackets and "-". */
export function batchSnText(text: string, length: number) {
  return text.replace(/[^a-zA-Z0-9()\u4e00-\u9fa5-]/g, '').slice(0, length)
}

/** The first characters of a text; other values pass. */
export function sliceText<Value>(value: Value, length: number) {
  return typeof value === 'string' && length ? value.slice(0, length) : value
}

/** Exactly that wide: a longer text loses its beginning. */
export function padLeft(value: string | number, width: number, pad = '0') {
  return (pad.repeat(width - 1) + value).slice(-width)
}

/** Of a number that was pasted with its blanks and dashes. */
export function onlyDigits(text: string) {
  return text.normalize('NFKC').replace(/\D/g, '')
}

/** Of a mobile number, which is often copied with its country code. */
export function phoneDigits(text: string) {
  return onlyDigits(text).replace(/^86(?=1\d{10}$)/, '')
}

export function isDigits(value: unknown) {
  return /^\d+$/.test(String(value))
}

export function validatePassword(text: string) {
  return /^\S{8,20}$/.test(text)
}

/** At least one capital, one small letter, one digit and one character that is none of these. */
export function validateStrongPassword(text: string) {
  return validatePassword(text) && [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z\d]/].every(kind => kind.test(text))
}

/** Numbers without a dial prefix are those of mainland China. */
export function cellphoneValidate(phone: string, dialPrefix?: string | null) {
  return (dialPrefix ? /^0?\d{8,10}$/ : /^1[3-9]\d{9}$/).test(phone)
}
