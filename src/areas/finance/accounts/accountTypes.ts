/** The kinds of settlement accounts. */
export const SETTLEMENT_ACCOUNT_TYPES = [
  { value: 1, text: '现金' },
  { value: 2, text: '银行账户' },
  { value: 3, text: '支付宝' },
  { value: 4, text: '微信钱包' },
  { value: 0, text: '其他' },
] as const

/**
 * `Number` lets '2' match 2. Null and '' become 0 and so read 其他, as does a type that is not
 * listed.
 */
export function accountTypeText(type: unknown) {
  return SETTLEMENT_ACCOUNT_TYPES.find(({ value }) => value === Number(type))?.text ?? '其他'
}
