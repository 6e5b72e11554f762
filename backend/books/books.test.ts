/*
 * Plays 500 random steps on documents of the kinds in `KINDS` and checks that stocks and posted
 * records still agree. Each step submits, posts, gives up or revokes something as a unit of its
 * own, and a refused one must leave all as it was. In the end the remaining documents are taken
 * back, and an outer unit that is made to fail undoes the whole play. The choices come from one
 * seed, so setting `SEED` repeats them.
 */
import { expect, it } from 'vitest'
import { allOrNothing } from '../company'
import { refuse, Refusal } from '../serve'
import { Book } from './Book'
import * as all from './books'
import { goodsRecords, goodsStock, materialRecords, materialStock } from './books'
import { nextSn } from './Documents'
import { Tally, type Line } from './lines'
import type { Source, StoreRecords } from './StoreRecords'

interface Kind {
  /** Makes a document of these lines and gives its number. */
  submit: (lines: Line[]) => string
  revoke: (sn: string) => void
  /** Where its store records are, if it moves goods. */
  records?: StoreRecords
}

function moving(records: StoreRecords, prefix: string, source: Omit<Source, 'businessSn' | 'lines'>): Kind {
  return {
    records,
    submit(lines) {
      const businessSn = nextSn(prefix)
      records.submit({ ...source, businessSn, lines })
      return businessSn
    },
    revoke: sn => records.revokeSource(sn),
  }
}

/**
 * Four base units make one purchase unit, so the least quantity of 0.25 becomes 0.0625.
 */
const bought = (lines: Line[]) => lines.map(line => ({ ...line, purchaseNumber: line.number / 4 }))

/** Every area adds its kinds of documents. */
const KINDS: Kind[] = [
  moving(materialRecords, 'LL', { businessItem: 3, from: 1 }),
  moving(materialRecords, 'TL', { businessItem: 7, into: 1 }),
  moving(materialRecords, 'WLDB', { businessItem: 2, from: 1, into: 3 }),
  moving(goodsRecords, 'SCRK', { businessItem: 1, into: 2 }),
  moving(goodsRecords, 'CPDB', { businessItem: 2, from: 2, into: 6 }),
]
for (const source of [
  { businessItem: 1, into: 1 },
  { businessItem: 5, from: 1 },
]) {
  const kind = moving(materialRecords, 'WLCG', source)
  KINDS.push({ ...kind, submit: lines => kind.submit(bought(lines)) })
}

const BOOKS = Object.values(all).filter(value => value instanceof Book)
const STORES = [
  [materialRecords, materialStock],
  [goodsRecords, goodsStock],
] as const

const everything = () => [
  BOOKS.map(book => book.rows()),
  STORES.map(([records]) => [records.list('out'), records.list('in')]),
]

/** What stocks hold beyond the posted records. */
function unexplained() {
  return STORES.map(([records, stock]) => {
    const held = new Tally<string>()
    for (const { storehouseId, skuId, number } of stock.rows()) held.add(`${storehouseId} ${skuId}`, number)
    for (const side of ['out', 'in'] as const) {
      // The signs are the reverse of those used in posting: 10 in and 4 out leave 6 in stock, and
      // 6 - 10 + 4 = 0.
      const sign = side === 'in' ? -1 : 1
      for (const { storehouseId, lines, state } of records.list(side).posted) {
        // Records taken back stay in the list with another state, while their stock entries are
        // gone.
        if (state !== 2) continue
        for (const { skuId, number } of lines) held.add(`${storehouseId} ${skuId}`, sign * number)
      }
    }
    return [...held].filter(([, number]) => number !== 0)
  })
}

const seed = Number(process.env.SEED ?? Date.now() % 1_000_000)

it(`explains every figure by its documents, whatever becomes of them (SEED=${seed})`, async () => {
  // Must not be 0, which the multiplication would repeat for ever. The products stay far below 2
  // ** 53 and are therefore exact.
  let state = seed + 1
  const chance = (limit: number) => {
    state = (state * 48_271) % 2_147_483_647
    return state % limit
  }
  // For an empty list the remainder is `NaN` and the item undefined, so the step counts as
  // refused.
  const oneOf = <Item>(items: readonly Item[]) => items[chance(items.length)] ?? refuse('nothing there')
  const someLines = () =>
    Array.from({ length: 1 + chance(4) }, () => ({
      skuId: 1 + chance(3),
      number: (1 + chance(400)) / 4,
      produceOrdersSn: oneOf(['', '', 'SC1', 'SC2']) || undefined,
    }))

  let documents = new Map<string, Kind>()
  const moved = () => {
    const [sn, { records = refuse('moves nothing') }] = oneOf([...documents])
    return { sn, records, side: oneOf(['out', 'in'] as const) }
  }
  const submit = () => {
    const kind = oneOf(KINDS)
    documents.set(kind.submit(someLines()), kind)
  }
  const post = () => {
    const { sn, records, side } = moved()
    records.post(side, sn, {}, chance(3) ? someLines() : undefined)
  }
  const giveUp = () => {
    const { sn, records, side } = moved()
    records.giveUp(side, sn)
  }
  const revokeRecord = () => {
    const { records, side } = moved()
    records.revoke(oneOf(records.list(side).posted).ordersSn)
  }
  const revokeDocument = () => {
    const [sn, kind] = oneOf([...documents])
    kind.revoke(sn)
    documents.delete(sn)
  }
  const acts = [submit, submit, post, post, post, post, post, giveUp, revokeRecord, revokeDocument]

  const start = everything()
  const atStart = unexplained()
  const end = new Error('all taken back')
  const played = allOrNothing(async () => {
    for (let step = 0; step < 500; step++) {
      // The map belongs to this test and not to the backend, so a copy is kept to go back to.
      const [before, known] = [everything(), new Map(documents)]
      try {
        await allOrNothing(() => {
          oneOf(acts)()
          // Refuses about one finished act in six, so that there are complete changes to undo.
          if (chance(6) === 0) refuse('late')
        })
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        expect(everything()).toEqual(before)
        documents = known
      }
      expect(unexplained()).toEqual(atStart)
    }
    for (const [sn, kind] of documents) kind.revoke(sn)
    // Books with amounts keep revoked rows and their offsets, all marked 1, so only the standing
    // rows are compared with the start.
    expect(BOOKS.map(book => book.rows({ isRevoke: 0 }))).toEqual(start[0])
    throw end
  })
  // The very same error must come back; any other would mean that the play stopped early.
  await expect(played).rejects.toBe(end)
  expect(everything()).toEqual(start)
})
