import { AWAITED, orNothing } from './orNothing'

/**
 * A record that a new document takes over from an earlier one, as it is now: nothing once it is not offered any more.
 * Without an answer it stays. Each area declares this for its own:
 *
 *     const clientNow = (client?: ChosenClient) => recordNow(client, queryClientList, { body: { id: client?.id, state: 1 } })
 */
export async function recordNow<Row extends { id: number }, Call extends object>(
  row: Row | undefined,
  ask: (call: Call) => Promise<{ data: { list: readonly Partial<Row>[] } }>,
  call: Call,
): Promise<Row | undefined> {
  const answer = row?.id ? await orNothing(ask, { ...AWAITED, ...call }) : undefined
  if (!row || !answer) return row
  // A server that answers with others than were asked for says nothing of this one.
  return answer.list.length ? { ...row, ...answer.list.find(({ id }) => id === row.id) } : undefined
}

type Now<Value> = (value: Value) => Promise<Value>

/**
 * What was copied, without what is not offered any more; all of it is asked at once.
 *
 *     Object.assign(form, await stillOffered(copied, { account: accountNow, storehouse: storehouseNow }))
 */
export async function stillOffered<Copied extends object>(
  copied: Copied,
  now: { [Field in keyof Copied]?: Now<Copied[Field]> },
): Promise<Copied> {
  const fields = Object.keys(now) as (keyof Copied)[]
  const values = await Promise.all(fields.map(field => now[field]?.(copied[field])))
  return { ...copied, ...Object.fromEntries(fields.map((field, index) => [field, values[index]])) }
}

/** The same for a list: `await eachOffered(staff, staffNow)`. */
export async function eachOffered<Row>(rows: readonly Row[], now: Now<Row | undefined>) {
  return (await Promise.all(rows.map(row => now(row)))).filter(row => row !== undefined)
}
