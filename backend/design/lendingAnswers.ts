/*
 * Serves loans and returns for two kinds of samples, designs and styles, through one generic
 * function. It is called once for each kind when the module loads, with a Lending, the endpoints
 * and two functions that describe a SKU, and registers the handlers for listing, reading, saving
 * and revoking. Checks and bookings are left to Lending; the handlers turn requests into its lines
 * and its documents into rows.
 */
import {
  designLending,
  styleLending,
  type DesignLine,
  type LendingEndpoints,
  type LoanFilter,
  type LoanRow,
  type SkuLine,
  type StyleLine,
} from '@/areas/design/borrow/lending.api'
import type { PermissionKey } from '@/common/permissions'
import { between, fits, page, search } from '../collection'
import { skuRow } from '../goods/rows'
import { skus, styles } from '../goods/styles'
import { serve } from '../serve'
import { designs, designSkuRow, designSkus } from './designs'
import type { Lending, StoredLoan } from './Lending'
import { loanHeader, loanLines, returnHeader, returnLines } from './lendingRows'
import { designLendings, styleLendings } from './lendings'

/**
 * Block is the key under which the lines travel, both in the body of a save and in the answer to a
 * get, so it must match the endpoints given with it.
 */
interface Generation<Block extends string, Line, Key> {
  lending: Lending
  endpoints: LendingEndpoints<Block, Line, Key>
  /** What a document calls its lines. */
  block: Block
  /** The SKU, and what it is a sample of. */
  factsOf: (skuId: number) => Omit<Line, keyof SkuLine> & Omit<SkuLine, 'skuId'>
  /** The same for the list. */
  pictureOf: (skuId: number) => NonNullable<LoanRow['list']>[number]
  /** The first generation asks for none. */
  rights?: Record<'save' | 'giveBack' | 'revoke', PermissionKey>
}

/**
 * The state isn't tested here, because the stored one differs from the one shown; the list handler
 * does that later.
 */
const isWanted = (filter: LoanFilter) => (loan: StoredLoan) =>
  fits(loan, filter, 'ordersSn', 'outStorehouseId', 'borrowerId', 'handlerId') &&
  loan.remark.includes(filter.remark ?? '') &&
  between(loan.businessTime, filter.businessTimeBegin, filter.businessTimeEnd) &&
  between(loan.createTime, filter.createTimeBegin, filter.createTimeEnd)

function answer<Block extends 'designs' | 'samples', Line extends SkuLine, Key>({
  lending,
  endpoints: { loans, returns },
  block,
  factsOf,
  pictureOf,
  rights,
}: Generation<Block, Line, Key>) {
  // The line's own fields are spread last and win over the facts. The cast is needed because
  // TypeScript doesn't keep the generic key of a computed property.
  const named = (lines: (Partial<SkuLine> & Pick<SkuLine, 'skuId'>)[]) =>
    ({ [block]: lines.map(line => ({ ...factsOf(line.skuId), ...line })) }) as { [Name in Block]: Line[] }

  /** One of each sample. */
  function picturesOf({ lines }: StoredLoan) {
    const pictures = lines.map(({ skuId }) => pictureOf(skuId))
    // The Map is keyed by designSn, so three sizes of one design give one picture, at the place of
    // the first.
    return [...new Map(pictures.map(picture => [picture.designSn, picture])).values()]
  }
  function loanRow(loan: StoredLoan): LoanRow & { names: string } {
    const list = picturesOf(loan)
    // Joins the numbers and names of all samples into one text, so that a search key can match any
    // sample of the loan.
    const names = list.map(({ designSn, goodsName }) => `${designSn} ${goodsName}`).join(' ')
    return { ...loanHeader(lending, loan), list, names }
  }

  serve(loans.list, ({ body, query }) => {
    const rows = lending.loans.all().filter(isWanted(body)).map(loanRow)
    // Runs on finished rows, as the warehouse name and the sample names aren't part of the stored
    // loan. toReversed makes a copy and puts later loans first.
    const found = search(rows.toReversed(), body.searchKey, 'ordersSn', 'outStorehouseName', 'names')
    // The state of a row comes from stateOf, by way of loanHeader, and so can't be compared before
    // the rows are built. Without a state in the body all rows stay.
    return page(
      found.filter(({ state }) => !body.state || body.state === state),
      query,
    )
  })
  serve(loans.get, ({ query }) => {
    const loan = lending.loans.bySn(query.ordersSn)
    return {
      order: loanHeader(lending, loan),
      attachments: loan.attachments,
      ...named(loanLines(lending, loan)),
    }
  })
  // borrowNumber is renamed to number, the one field that Lending counts with; the save of a
  // return does the same with backNumber.
  serve(
    loans.save,
    ({ body }) =>
      lending.lend(
        body.order,
        body[block].map(({ skuId, borrowNumber }) => ({ skuId, number: borrowNumber })),
        body.attachments,
      ),
    { right: rights?.save },
  )
  serve(loans.revoke, ({ query }) => lending.revokeLoan(query.ordersSn), { right: rights?.revoke })

  serve(returns.list, ({ body, query }) => {
    // Here the stored state can be compared directly: a return is either SUBMITTED or REVOKED,
    // with no state worked out from other documents.
    const found = lending.returns.all().filter(row => fits(row, body, 'borrowOrdersSn', 'ordersSn', 'state'))
    return page(found.toReversed().map(returnHeader), query)
  })
  serve(returns.get, ({ query }) => {
    const back = lending.returns.bySn(query.ordersSn)
    // The lines of a return get the same facts as those of a loan, under the same block name.
    return { order: returnHeader(back), attachments: back.attachments, ...named(returnLines(lending, back)) }
  })
  serve(
    returns.save,
    ({ body }) =>
      lending.giveBack(
        body.order,
        body[block].map(({ skuId, backNumber }) => ({ skuId, number: backNumber })),
        body.attachments,
      ),
    { right: rights?.giveBack },
  )
  serve(returns.revoke, ({ query }) => lending.revokeReturn(query.ordersSn), { right: rights?.revoke })
}

/**
 * A skuId of the design lendings refers to designSkus, one of the style lendings to skus. The same
 * number means different things in the two, so each Lending needs its own pair of lookups.
 */
const designOf = (skuId: number) => designs.get(designSkus.get(skuId).designId)
const styleOf = (skuId: number) => styles.get(skus.get(skuId).goodsId)

answer<'designs', DesignLine, { designId: number }>({
  lending: designLendings,
  endpoints: designLending,
  block: 'designs',
  factsOf(skuId) {
    const { id: designId, designSn, name: designName, imgUrl: designImgUrl } = designOf(skuId)
    const sku = designSkuRow(designSkus.get(skuId))
    const { colorId, designSkuColorName: colorName, sizeId, designSkuSizeName: sizeName } = sku
    return { designId, designSn, designName, designImgUrl, colorId, colorName, sizeId, sizeName }
  },
  pictureOf(skuId) {
    const { designSn, name: goodsName, imgUrl: designImgUrl } = designOf(skuId)
    return { designSn, goodsName, designImgUrl }
  },
  rights: { save: 'designUserSave', giveBack: 'designUserReturn', revoke: 'designUserRevoke' },
})

// Passes no rights, so the right option of these handlers is undefined.
answer<'samples', StyleLine, { goodsId: number }>({
  lending: styleLendings,
  endpoints: styleLending,
  block: 'samples',
  factsOf(skuId) {
    const { goodsId, colorId, sizeId } = skus.get(skuId)
    const { goodsSn, name: goodsName, goodsImgUrl } = styleOf(skuId)
    // skuRow needs the style besides the SKU to give the names of colour and size.
    const { colorName, sizeName } = skuRow(skus.get(skuId), styleOf(skuId))
    return { goodsId, goodsSn, goodsName, goodsImgUrl, colorId, colorName, sizeId, sizeName }
  },
  pictureOf(skuId) {
    // The style's number and picture are put under the design field names, because both kinds
    // share the LoanRow list and picturesOf tells samples apart by designSn.
    const { goodsSn: designSn, name: goodsName, goodsImgUrl: designImgUrl } = styleOf(skuId)
    return { designSn, goodsName, designImgUrl }
  },
})
