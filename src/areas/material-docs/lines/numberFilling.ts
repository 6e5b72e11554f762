import { latestOnly } from '@/common/requests/latestOnly'

interface Filled {
  materialSkuId: number
  number: number
}

/**
 * What fills the lines once their figures are known; what is typed until then stays. Of two ways to fill them, the one
 * that was chosen last counts.
 */
export const numberFilling = <Line extends Filled>(
  lines: Readonly<{ value: Line[] }>,
  known: () => Promise<void>,
) =>
  latestOnly(
    async (numberOf: (line: Line) => number) => {
      const before = new Map(lines.value.map(line => [line.materialSkuId, line.number]))
      await known()
      return { before, numberOf }
    },
    ({ before, numberOf }) => {
      for (const line of lines.value)
        if (line.number === (before.get(line.materialSkuId) ?? 0)) line.number = numberOf(line)
    },
  )
