import { expect, it } from 'vitest'
import { numberFilling } from './numberFilling'

it('fills as was chosen last, and keeps what is typed while the figures are on their way', async () => {
  const line = (materialSkuId: number, number: number) => ({ materialSkuId, number })
  const typed = line(103, 0)
  const lines = { value: [line(101, 0), line(102, 3), typed] }
  const fill = numberFilling(lines, () => Promise.resolve())
  const filled = [fill(() => 8), fill(() => 9)]
  typed.number = 5
  lines.value.push(line(104, 0))
  await Promise.all(filled)
  expect(lines.value.map(({ number }) => number)).toEqual([9, 9, 5, 9])
})
