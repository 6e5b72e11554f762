import type { DocumentKind } from '../books/testing'
import { designLendings } from './lendings'

const [SAMPLE_ROOM, BORROWER] = [4, 4]
const common = { businessTime: new Date(0), remark: '' }
const loan = { ...common, outStorehouseId: SAMPLE_ROOM, borrowerId: BORROWER }

/** Of the first designs there are five of each. */
const few = (lines: readonly { skuId: number; number: number }[]) =>
  lines.map(({ skuId, number }) => ({ skuId: skuId - 100, number: Math.ceil(number / 50) }))

const revoke = (sn: string) => designLendings.revokeLoan(sn)

/** Samples that somebody has, and samples that have come back. */
export const LENDING_KINDS: DocumentKind[] = [
  { submit: lines => designLendings.lend(loan, few(lines)), revoke },
  {
    submit(lines) {
      const ordersSn = designLendings.lend(loan, few(lines))
      const back = { ...common, borrowOrdersSn: ordersSn, ordersSn, inStorehouseId: 0, backerId: BORROWER }
      designLendings.giveBack(back, few(lines.slice(0, 1)))
      return ordersSn
    },
    revoke,
  },
]
