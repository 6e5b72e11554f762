/*
 * Checks that a newer job displaces the waiting one and that a failure does not stop the runner.
 */
import { expect, it, vi } from 'vitest'
import { LatestRequestRunner } from './LatestRequestRunner'

it('runs only the newest of the jobs that waited, also after a failure', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const runner = new LatestRequestRunner()
  const ran: string[] = []
  const job = (name: string) => async () => void ran.push(name)

  // The first job starts at once and yields true although it fails: true means that it ran.
  const results = await Promise.all([
    runner.addReq(() => Promise.reject(new Error('offline'))),
    runner.addReq(job('second')),
    runner.addReq(job('third')),
  ])
  expect(ran).toEqual(['third'])
  expect(results).toEqual([true, false, true])

  await runner.addReq(job('later'))
  expect(ran).toEqual(['third', 'later'])
  vi.restoreAllMocks()
})
