interface Filled {
  materialSkuId: number
  number: number
}

/** Fills the lines once their figures are known; what is typed until then stays. */
export async function fillNumbers<Line extends Filled>(
  lines: Readonly<{ value: Line[] }>,
  known: Promise<void>,
  numberOf: (line: Line) => number,
) {
  const before = new Map(lines.value.map(line => [line.materialSkuId, line.number]))
  await known
  for (const line of lines.value)
    if (line.number === (before.get(line.materialSkuId) ?? 0)) line.number = numberOf(line)
}
