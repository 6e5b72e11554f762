import { expect, it } from 'vitest'
import { useSkuFigures } from './useSkuFigures'

it('tells an answer without rows from none', async () => {
  const answers = [
    () => Promise.resolve({ status: 200, data: [] }),
    () => Promise.reject(new Error('offline')),
  ]
  const known = answers.map(async answer => {
    const { settled, isKnown } = useSkuFigures(() => ({}), answer)
    await settled()
    return isKnown()
  })
  expect(await Promise.all(known)).toEqual([true, false])
})
