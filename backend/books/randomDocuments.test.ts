/*
 * Plays 400 random steps of submitting, posting, giving up and revoking, and after each one checks
 * stock, pending lines, supplier debt and account balance against the records and documents behind
 * them. `everything` gathers books and store records into one picture, which `unexplained` and
 * `miscounted` reduce to what does not add up. A refused step must leave that picture as it was.
 * The whole game runs inside one `allOrNothing` that is made to fail at the end, so the seeded
 * data comes out unchanged.
 */
import { expect, it } from 'vitest'
import { accMul, accSum } from '@/common/decimals'
import { allOrNothing } from '../company'
import { debtOf } from '../partner/debts'
import { refuse, Refusal } from '../serve'
import { Book } from './Book'
import '../index'
import * as all from './books'
import { accountFlow, goodsRecords, goodsStock, materialRecords, materialStock, supplierBills } from './books'
import { REVOKED } from './Documents'
import { countsOf, Tally } from './lines'
import { PENDING } from './StoreRecords'
import { DOCUMENT_KINDS, type DocumentKind } from './testing'

/**
 * Picked by class, so a Book newly exported from `./books` joins the checks by itself.
 */
const BOOKS = Object.values(all).filter(value => value instanceof Book)

/** There are materials and finished goods of these numbers. */
const SKU_IDS = [101, 102, 103]
const played = (stock: Book<all.StockEntry>) => SKU_IDS.flatMap(skuId => stock.rows({ skuId }))

const everything = () => ({
  books: BOOKS.map(book => book.rows()),
  stores: [
    { stock: played(materialStock), out: materialRecords.list('out'), in: materialRecords.list('in') },
    { stock: played(goodsStock), out: goodsRecords.list('out'), in: goodsRecords.list('in') },
  ],
})
type Everything = ReturnType<typeof everything>

/** What warehouses hold beyond the posted records and stock checks; these stand under their own number. */
function unexplained({ stores }: Everything) {
  return stores.map(store => {
    const held = new Tally<string>()
    for (const { storehouseId, skuId, number, sn, businessSn } of store.stock)
      if (sn !== businessSn) held.add(`${storehouseId} ${skuId}`, number)
    for (const { side, state, storehouseId, lines } of [...store.out.posted, ...store.in.posted]) {
      // The opposite of what the record did to stock: 10 brought in count -10 here, 4 taken out
      // count +4. A revoked record counts 0, so its own stock rows have to cancel each other out.
      const sign = state === REVOKED ? 0 : side === 'in' ? -1 : 1
      for (const { skuId, number } of lines) held.add(`${storehouseId} ${skuId}`, sign * number)
    }
    // Zero sums are dropped, so a SKU that moved and came back looks like one that never moved.
    return [...held].filter(([, number]) => number !== 0)
  })
}

/** Pending records whose lines are not what is left of them. */
function miscounted({ stores }: Everything) {
  const pending = stores.flatMap(store => [...store.out.pending, ...store.in.pending])
  return pending.filter(({ state, asked, done, givenUp, lines }) => {
    // Asked 10, done 4 and given up 0 leaves 6, which the lines must show. Done 12 leaves -2, for
    // which they must show 0.
    const left = countsOf(asked)
    for (const [skuId, count] of countsOf([...done, ...givenUp])) left.add(skuId, -count)
    const shown = countsOf(state === PENDING.GIVEN_UP ? [] : lines)
    return [...left].some(([skuId, count]) => shown.of(skuId) !== Math.max(0, count))
  })
}

/**
 * The seed stands in the test's name; passing it as SEED replays a failed run.
 */
const seed = Number(process.env.SEED ?? Date.now() % 1_000_000)

it(`explains every figure by its documents, whatever becomes of them (SEED=${seed})`, async () => {
  // One more than the seed, because a state of 0 would stay 0 for ever.
  let state = seed + 1
  const chance = (limit: number) => {
    // The product stays below 2^53 and is thus exact. From state 1 comes 48271, so `chance(4)`
    // gives 3.
    state = (state * 48_271) % 2_147_483_647
    return state % limit
  }
  // With no items the index is NaN, so the act is refused like any other that cannot be done.
  const oneOf = <Item>(items: readonly Item[]) => items[chance(items.length)] ?? refuse('nothing there')
  const someLines = () =>
    Array.from({ length: 1 + chance(4) }, () => ({
      skuId: oneOf(SKU_IDS),
      number: (1 + chance(10_000)) / 100,
      produceOrdersSn: oneOf(['', '', 'SC1', 'SC2']) || undefined,
    }))

  let documents = new Map<string, DocumentKind & { amount: number }>()
  const moved = () => {
    // The default is evaluated only for a kind without store records, and then refuses the act.
    const [sn, { records = refuse('moves nothing') }] = oneOf([...documents])
    return { sn, records, side: oneOf(['out', 'in'] as const) }
  }
  const submit = () => {
    const kind = oneOf(DOCUMENT_KINDS)
    const lines = someLines()
    documents.set(kind.submit(lines), { ...kind, amount: lines[0]?.number ?? 0 })
  }
  const post = () => {
    const { sn, records, side } = moved()
    // Two posts in three bring lines of their own, which may differ from what is pending.
    records.post(side, sn, {}, chance(3) ? someLines() : undefined)
  }
  const giveUp = () => {
    const { sn, records, side } = moved()
    records.giveUp(side, sn)
  }
  const revokeRecord = () => {
    const { records, side } = moved()
    // The factory's own story is no part of the game.
    const ofGame = records.list(side).posted.filter(({ businessSn }) => documents.has(businessSn))
    records.revoke(oneOf(ofGame).ordersSn)
  }
  const revokeDocument = () => {
    const [sn, kind] = oneOf([...documents])
    kind.revoke(sn)
    documents.delete(sn)
  }
  // Repeats are weights: of ten draws, five post and two submit on average.
  const acts = [submit, submit, post, post, post, post, post, giveUp, revokeRecord, revokeDocument]

  const owed = () => debtOf(1)
  const held = () => accountFlow.sum('amount', { accountId: 1 })
  const before = { owed: owed(), held: held() }
  // A first line of 12.5 in a kind with `owed: -1` lowers the debt by 12.5; kinds without `money`
  // add nothing.
  const expected = (side: 'owed' | 'held') =>
    accSum([
      before[side],
      ...[...documents.values()].map(({ amount, money }) => accMul(amount, money?.[side] ?? 0)),
    ])

  // Only what is not revoked, since revoking may leave rows behind that `everything` would still
  // show.
  const standing = () => [
    [accountFlow.sum('amount'), supplierBills.sum('realAmount')],
    BOOKS.map(book => book.rows({ isRevoke: 0 })),
  ]
  const atStart = standing()
  const start = everything()
  const end = new Refusal('all is taken back')
  await allOrNothing(async () => {
    // Each kind must be possible, else the game would never meet it.
    for (const kind of DOCUMENT_KINDS) kind.revoke(kind.submit([{ skuId: 101, number: 1 }]))
    expect(standing()).toEqual(atStart)
    let last = everything()
    for (let step = 0; step < 400; step++) {
      // Acts change `documents` directly, which no take-back covers, so a copy is needed for
      // refused steps.
      const known = new Map(documents)
      let isRefused = false
      await allOrNothing(() => {
        oneOf(acts)()
        // One step in six fails after its act has done its work, which puts the take-backs to the
        // test.
        if (chance(6) === 0) refuse('late')
      }).catch((error: unknown) => {
        // Only refusals belong to the game; any other error ends the test.
        if (!(error instanceof Refusal)) throw error
        isRefused = true
      })
      const now = everything()
      if (isRefused) {
        expect(now).toEqual(last)
        documents = known
      }
      expect(unexplained(now)).toEqual(unexplained(start))
      expect(miscounted(now)).toEqual([])
      expect([owed(), held()]).toEqual([expected('owed'), expected('held')])
      last = now
    }
    for (const [sn, kind] of documents) kind.revoke(sn)
    expect(standing()).toEqual(atStart)
    // Each successful step has handed its take-backs to the outer `allOrNothing`, so this one
    // error undoes them all. It is told from real failures by identity.
    throw end
  }).catch((error: unknown) => {
    if (error !== end) throw error
  })
  expect(everything()).toEqual(start)
})
