/*
 * Checks that an overtaken answer is not used.
 */
import { expect, it } from 'vitest'
import { latestOnly } from './latestOnly'

it('drops the answer that a newer question has overtaken', async () => {
  const answers: ((answer: string) => void)[] = []
  const used: string[] = []
  const ask = latestOnly(
    () => new Promise<string>(resolve => answers.push(resolve)),
    answer => used.push(answer),
  )
  const done = [ask(), ask()]
  // Answered in reverse: the older question holds turn 1 while the count is 2.
  answers[1]?.('new')
  answers[0]?.('old')
  await Promise.all(done)
  expect(used).toEqual(['new'])
})
