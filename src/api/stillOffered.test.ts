import { expect, it } from 'vitest'
import { RequestError } from './client'
import { recordNow, stillOffered } from './stillOffered'

interface Row {
  id: number
  state?: number
}

it('leaves out what the server does not offer any more, and keeps what it says nothing of', async () => {
  const ask = async ({ id }: { id?: number }) => {
    if (id === 3) throw new RequestError('')
    return { data: { list: id === 1 ? [{ id, state: 1 }] : [] } }
  }
  const now = (row?: Row) => recordNow(row, ask, { id: row?.id })
  const copied: Record<string, Row | undefined> = { open: { id: 1 }, closed: { id: 2 }, unknown: { id: 3 } }
  expect(await stillOffered(copied, { open: now, closed: now, unknown: now })).toEqual({
    open: { id: 1, state: 1 },
    closed: undefined,
    unknown: { id: 3 },
  })
})
