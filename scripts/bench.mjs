import { readdirSync } from 'node:fs'
import { startPhone } from './bench/phone.mjs'

/**
 * What the client costs a cheap phone. Each file in bench/measures is one measure; words after the command choose
 * among them. Noise only adds time, so the best of several runs counts. Where the whole machine is slow, an empty page
 * is slow too: limits in milliseconds grow as its time does beyond that of a quiet machine.
 */
const QUIET_EMPTY_PAGE = 400
const LEAST_RUNS = 3
const MOST_RUNS = 12

const wanted = process.argv.slice(2)
const files = readdirSync('scripts/bench/measures').filter(
  file => !wanted.length || wanted.some(word => file.includes(word)),
)
const measures = await Promise.all(
  files.map(async file => ({ unit: 'ms', best: Infinity, ...(await import(`./bench/measures/${file}`)) })),
)

const phone = await startPhone()
let empty = Infinity

function limitOf({ unit, limit, timesEmpty }) {
  if (timesEmpty) return timesEmpty * empty
  return unit === 'ms' ? limit * Math.max(1, empty / QUIET_EMPTY_PAGE) : limit
}
const passes = measure => measure.best <= limitOf(measure)

for (let run = 0; run < MOST_RUNS; run++) {
  empty = Math.min(empty, await phone.timeOfStart('empty'))
  for (const measure of measures) {
    if (run >= LEAST_RUNS && passes(measure)) continue
    measure.best = Math.min(measure.best, await measure.measure(phone))
    await phone.forget()
  }
}
await phone.close()

console.info(`an empty page: ${empty.toFixed(0)} ms`)
for (const measure of measures) {
  const { name, unit, best } = measure
  const verdict = passes(measure) ? '' : '  TOO MUCH'
  console.info(`${name}: ${best.toFixed(1)} ${unit} of ${limitOf(measure).toFixed(1)}${verdict}`)
}
process.exit(measures.every(passes) ? 0 : 1)
