/*
 * Keeps the price inquiries and moves them through their states. Submitting stores the form, sets
 * WAIT_QUOTE and opens a quotation for each factory; the first quote that comes in moves the
 * inquiry on to QUOTING. It can then be ended, reopened or revoked, and revoking takes its
 * quotations along. Quotations live in a book of their own and point back by inquiryId, so both
 * books have to change together. The scenes at the end fill the books through the same functions
 * that the endpoints use.
 */
import {
  addAndSubmitInquiry,
  addInquiry,
  countInquiries,
  deleteInquiry,
  editAndSubmitInquiry,
  editInquiry,
  editInquiryAttachments,
  editInquiryFactories,
  editInquiryRemark,
  endInquiry,
  getInquiry,
  INQUIRY_STATE,
  queryInquiries,
  reopenInquiry,
  revokeInquiry,
  type InquiryFilter,
  type InquiryForm,
  type PriceInquiry,
} from '@/areas/plan/inquiries/inquiries.api'
import { QUOTATION_STATE } from '@/areas/plan/quotations/quotations.api'
import { Documents, type Document } from '../books/Documents'
import { between, page, search } from '../collection'
import { goodsRow } from '../goods/rows'
import { styles } from '../goods/styles'
import { staffName } from '../organisation/staff'
import { suppliers } from '../partner/suppliers'
import { refuse, serve } from '../serve'
import { scene } from '../story'
import { noteStep, onQuote, quote } from './quotationAudit'
import { quotationRecord, quotations } from './quotations'

const { DRAFT, WAIT_QUOTE, QUOTING, FINISHED, REVOKED } = INQUIRY_STATE

interface StoredInquiry extends Document, Pick<InquiryForm, 'remark' | 'attachments'> {
  /**
   * Missing on a draft for which no goods were chosen yet; submitting refuses such a form.
   */
  goodsId?: number
  /**
   * Only ids are kept. The names are looked up at each read, so a renamed supplier shows its new
   * name.
   */
  factoryIds: number[]
}
const inquiries = new Documents<StoredInquiry>('询价单')

const quotationsOf = (inquiryId: number) => quotations.where({ inquiryId })
const hasQuotation = (id: number, state: number) =>
  quotationsOf(id).some(quotation => quotation.state === state)

/**
 * Joins the stored inquiry with its style, factories and quotations. The keys id, ordersSn and
 * handlerId are taken out first, so that they leave only as inquiryOrderId, inquiryOrdersSn and
 * handlerName.
 */
function record(inquiry: StoredInquiry): PriceInquiry {
  const { id, ordersSn, goodsId, factoryIds, handlerId, ...kept } = inquiry
  const style = styles.find(goodsId)
  const goods = style && goodsRow(style)
  const factories = factoryIds.map(factoryId => ({
    factoryId,
    factoryName: suppliers.find(factoryId)?.supplierName,
  }))
  return {
    ...kept,
    inquiryOrderId: id,
    inquiryOrdersSn: ordersSn,
    goodsId: goodsId ?? 0,
    goodsName: goods?.name ?? '',
    goodsSn: goods?.goodsSn,
    goodsImgUrl: goods?.goodsImgUrl,
    brandName: goods?.brandName,
    categoryName: goods?.categoryName,
    seasonName: goods?.seasonName,
    composition: goods?.composition,
    rangesName: goods?.rangesName,
    designerName: goods?.designerName,
    followerName: goods?.followerName,
    goodsYear: goods?.year,
    goodsSex: goods?.sex,
    factories,
    quotationOrders: quotationsOf(id).map(quotationRecord),
    handlerName: staffName(handlerId),
  }
}

/**
 * No tab, or tab 0, takes everything. Two tabs carry a state of the quotations and look there,
 * leaving revoked inquiries out; the others compare the inquiry's own state. So an inquiry in
 * QUOTING that has one quotation to audit and one refused is in three tabs at once. The quotation
 * states are tested first, so an inquiry state with the same number would never be compared.
 */
const inTab = (id: number, state: number, tab: number) =>
  !tab ||
  (tab === QUOTATION_STATE.WAIT_AUDIT || tab === QUOTATION_STATE.REFUSED
    ? state !== REVOKED && hasQuotation(id, tab)
    : state === tab)

function found({ searchKey, states, supplierIds, handlerId, ...range }: InquiryFilter) {
  // A filter that is left out lets everything through, but an empty list of states or suppliers
  // finds nothing, as some is false on an empty list.
  const rows = inquiries
    .all()
    .filter(
      inquiry =>
        (!states || states.some(state => inTab(inquiry.id, inquiry.state, state))) &&
        (!supplierIds || supplierIds.some(id => inquiry.factoryIds.includes(id))) &&
        (!handlerId || inquiry.handlerId === handlerId) &&
        between(inquiry.createTime, range.createTimeBegin, range.createTimeEnd),
    )
    .toReversed()
  // The search comes after record, because the name and number of the goods exist only on the
  // joined rows.
  return search(rows.map(record), searchKey, 'inquiryOrdersSn', 'goodsName', 'goodsSn')
}

serve(queryInquiries, ({ body: { tab, ...filter }, query }) =>
  page(
    found(filter).filter(({ inquiryOrderId, state }) => inTab(inquiryOrderId, state, tab)),
    query,
  ),
)
// Uses the same found and inTab as the list, so the counts match what the tabs show. They can
// overlap and need not add up to the number of inquiries.
serve(countInquiries, ({ body }) => {
  const rows = found(body)
  const count = (tab: number) => rows.filter(row => inTab(row.inquiryOrderId, row.state, tab)).length
  return {
    waitQuotationCount: count(WAIT_QUOTE),
    waitAuditCount: count(QUOTATION_STATE.WAIT_AUDIT),
    inQuotationCount: count(QUOTING),
  }
})
serve(getInquiry, ({ query }) => record(inquiries.get(Number(query.inquiryOrderId))))

/** Each factory that is asked has one quotation; that of a factory which is not asked any more is over. */
function askFactories({ id, ordersSn, goodsId, factoryIds }: StoredInquiry) {
  // Revoked quotations do not count as open, so a factory that is dropped and later asked again
  // gets a new one. With open quotations of factories 2 and 3 and a new choice of 3 and 5, that of
  // 2 is revoked, that of 3 stays with its prices, and 5 gets an empty one.
  const open = quotationsOf(id).filter(({ state }) => state !== QUOTATION_STATE.REVOKED)
  for (const quotation of open) {
    if (!factoryIds.includes(quotation.factoryId))
      quotations.update(quotation.id, { state: QUOTATION_STATE.REVOKED })
  }
  for (const factoryId of factoryIds) {
    if (open.some(quotation => quotation.factoryId === factoryId)) continue
    const asked = { inquiryId: id, inquiryOrdersSn: ordersSn, goodsId: goodsId ?? 0, factoryId }
    quotations.create('BJ', QUOTATION_STATE.WAIT_QUOTE, { ...asked, quotationDts: [], attachments: [] })
  }
}

/**
 * Without an id it makes a new draft; with one it replaces the fields of an existing draft. The
 * factories of the form shrink to their ids here.
 */
function store({ factories, goodsId, remark, attachments }: InquiryForm, id?: number) {
  const fields = { goodsId, remark, attachments, factoryIds: factories.map(({ factoryId }) => factoryId) }
  if (id === undefined) return inquiries.create('XJ', DRAFT, fields)
  if (inquiries.get(id).state !== DRAFT) refuse('询价单已提交，不能修改')
  return inquiries.update(id, fields)
}

function submit(form: InquiryForm, id?: number) {
  // Both checks run before store, so a refused form leaves no draft behind. The factories are
  // asked last, since their quotations need the id and number that storing gives.
  if (!form.goodsId) refuse('请选择商品')
  if (!form.factories.length) refuse('请选择询价加工厂')
  const inquiry = inquiries.update(store(form, id).id, { state: WAIT_QUOTE })
  askFactories(inquiry)
  return { inquiryOrderId: inquiry.id }
}

const drafting = { right: 'inquiryOrderSave' } as const
const submitting = { right: 'inquiryOrderSubmit' } as const
serve(addInquiry, ({ body }) => ({ inquiryOrderId: store(body).id }), drafting)
serve(editInquiry, ({ body }) => ({ inquiryOrderId: store(body, body.inquiryOrderId).id }), drafting)
serve(addAndSubmitInquiry, ({ body }) => submit(body), submitting)
serve(editAndSubmitInquiry, ({ body }) => submit(body, body.inquiryOrderId), submitting)

/** One that is in such a state. */
function inState(id: number, ...states: number[]) {
  // Hands the inquiry back so that callers can check and use it in one expression; a refusal ends
  // the call before anything is changed.
  const inquiry = inquiries.get(id)
  return states.includes(inquiry.state) ? inquiry : refuse('询价单的状态已改变，请刷新后再试')
}

serve(deleteInquiry, ({ body }) => inquiries.delete(inState(body.inquiryOrderId, DRAFT).id), drafting)

/**
 * Changes are allowed in these states. A finished inquiry has to be reopened first, and no handler
 * here takes a revoked one any further.
 */
const OPEN = [DRAFT, WAIT_QUOTE, QUOTING]
serve(
  editInquiryFactories,
  ({ body: { inquiryOrderId, factories } }) => {
    const { id, state } = inState(inquiryOrderId, ...OPEN)
    const changed = inquiries.update(id, { factoryIds: factories.map(({ factoryId }) => factoryId) })
    // A draft has asked nobody, so only its list changes; its factories are asked when it is
    // submitted.
    if (state !== DRAFT) askFactories(changed)
  },
  submitting,
)
serve(
  editInquiryRemark,
  ({ body: { inquiryOrderId, remark } }) =>
    void inquiries.update(inState(inquiryOrderId, ...OPEN).id, { remark }),
  submitting,
)
serve(
  editInquiryAttachments,
  ({ body: { inquiryOrderId, attachments } }) =>
    void inquiries.update(inState(inquiryOrderId, ...OPEN).id, { attachments }),
  submitting,
)
serve(
  endInquiry,
  ({ body }) => void inquiries.update(inState(body.inquiryOrderId, ...OPEN).id, { state: FINISHED }),
  submitting,
)
serve(
  reopenInquiry,
  ({ body }) => {
    const { id } = inState(body.inquiryOrderId, FINISHED)
    // A draft that was ended asked nobody yet.
    inquiries.update(id, { state: quotationsOf(id).length ? QUOTING : DRAFT })
  },
  { right: 'inquiryOrderDestroy' },
)
serve(
  revokeInquiry,
  ({ body }) => {
    // The state is checked before either book changes. After that all quotations of the inquiry
    // are revoked, whatever state they had reached.
    const { id } = inquiries.update(inState(body.inquiryOrderId, ...OPEN).id, { state: REVOKED })
    for (const quotation of quotationsOf(id))
      quotations.update(quotation.id, { state: QUOTATION_STATE.REVOKED })
  },
  { right: 'inquiryOrderDestroy' },
)

// Later quotes find QUOTING and change nothing, and a quote on a finished inquiry does not open it
// again.
onQuote(id => {
  if (inquiries.get(id).state === WAIT_QUOTE) inquiries.update(id, { state: QUOTING })
})

const ask = (goodsId: number, factoryIds: number[], remark = '') =>
  submit({ goodsId, remark, attachments: [], factories: factoryIds.map(factoryId => ({ factoryId })) })
const sewing = (price: number) => [
  { name: '车缝', price },
  { name: '后整', price: 0.8 },
]

scene(
  -30,
  'zhoumin',
  () => {
    const { inquiryOrderId } = ask(10, [2])
    // One factory was asked, so there is one quotation; the fallback only satisfies the type.
    const [{ id } = { id: 0 }] = quotationsOf(inquiryOrderId)
    quote(id, { quotationDts: sewing(14.2) })
    quotations.update(id, {
      state: QUOTATION_STATE.AGREED,
      accepterId: 1,
      acceptTime: quotations.get(id).createTime,
    })
    noteStep(id, 11)
  },
  'XJ260336 BJ260336',
)
scene(-6, 'hexiaolin', () => {
  const factories = suppliers
    .where({ status: 1 })
    .filter(({ supplierType }) => supplierType === suppliers.get(2).supplierType)
    .map(({ id }) => id)
  const { inquiryOrderId } = ask(4, factories.slice(0, 4), '含整烫，十天内交货')
  // With four factories the last quotation stays unanswered, and with fewer the missing ones are
  // skipped below.
  const [first, second, third] = quotationsOf(inquiryOrderId)
  if (first) quote(first.id, { quotationDts: sewing(9.6), factoryLeaderName: '老谢' })
  for (const [quotation, state, price] of [
    [second, QUOTATION_STATE.WAIT_AUDIT, 9.2],
    [third, QUOTATION_STATE.REFUSED, 12.5],
  ] as const) {
    if (!quotation) continue
    quote(quotation.id, { quotationDts: sewing(price) })
    // Set after quote, so that this state has the last word.
    quotations.update(quotation.id, { state })
    noteStep(quotation.id, state === QUOTATION_STATE.REFUSED ? 12 : 10)
  }
  ask(6, factories.slice(0, 1))
})
