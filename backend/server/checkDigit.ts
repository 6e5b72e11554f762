/** The twelve digits of an EAN-13 code, with the one that scanners check them by. */
export function withCheckDigit(digits: string) {
  const sum = [...digits].reduce((sum, digit, index) => sum + Number(digit) * (index % 2 ? 3 : 1), 0)
  return `${digits}${(10 - (sum % 10)) % 10}`
}
