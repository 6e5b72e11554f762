import { expect, it } from 'vitest'
import { ref } from 'vue'
import { useSkuFigures } from './useSkuFigures'

const offline = () => Promise.reject(new Error('offline'))

it('tells an answer without rows from none', async () => {
  const answers = [() => Promise.resolve({ status: 200, data: [] }), offline]
  const known = answers.map(async answer => {
    const { settled, isKnown } = useSkuFigures(() => ({}), answer)
    await settled()
    return isKnown()
  })
  expect(await Promise.all(known)).toEqual([true, false])
})

it('keeps what is known as lines come and go, and forgets it with the warehouse', async () => {
  const question = ref({ storehouseId: 1, materialSkuIds: [7] })
  const answers = [() => Promise.resolve({ status: 200, data: [{ materialSkuId: 7 }] }), offline, offline]
  const { figures, settled } = useSkuFigures(
    () => question.value,
    () => (answers.shift() ?? offline)(),
  )
  await settled()
  question.value = { storehouseId: 1, materialSkuIds: [7, 8] }
  await settled()
  expect([...figures.value.keys()]).toEqual([7])
  question.value = { storehouseId: 2, materialSkuIds: [7, 8] }
  await settled()
  expect(figures.value.size).toBe(0)
})
