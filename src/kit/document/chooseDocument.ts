import { showFailToast } from 'vant'

const UNFIT: readonly number[] = [1, 9]

/** For pickers of documents: why this one cannot be chosen is told; drafts and revoked ones never can. */
export function isDocumentFit<Row extends { state: number }>(
  row: Row,
  check?: (row: Row) => string | undefined,
) {
  const refusal = UNFIT.includes(row.state) ? '不能选择草稿和撤销单据' : check?.(row)
  if (refusal) showFailToast(refusal)
  return !refusal
}
