import { readdirSync } from 'node:fs'
import { startPhone } from './bench/phone.mjs'

/**
 * What the client costs a cheap phone. Each file in bench/measures is one measure, with its limit; words after the
 * command choose among them. Noise only adds time, so the best of several runs counts. A machine that is busy all the
 * time is as slow with an empty page: there the measure must keep its proportion to one that is drawn beside it.
 */
const RUNS = 9
/** In ms, on a quiet machine. */
const EMPTY_PAGE = 400

const median = values => values.toSorted((a, b) => a - b)[values.length >> 1]

function judge({ unit = 'ms', limit, timesEmpty = limit / EMPTY_PAGE, values, proportions }) {
  const best = Math.min(...values)
  const text = limit ? `${best.toFixed(1)} ${unit} of ${limit.toFixed(0)}` : `${best.toFixed(0)} ${unit}`
  if (best <= limit) return { isGood: true, text }
  if (unit !== 'ms') return { isGood: false, text }
  const proportion = median(proportions)
  const beside = `${proportion.toFixed(2)} of an empty page, at most ${timesEmpty.toFixed(2)}`
  return { isGood: proportion <= timesEmpty, text: `${text}, ${beside}` }
}

const wanted = process.argv.slice(2)
const files = readdirSync('scripts/bench/measures').filter(
  file => !wanted.length || wanted.some(word => file.includes(word)),
)
const measures = await Promise.all(
  files.map(async file => ({ values: [], proportions: [], ...(await import(`./bench/measures/${file}`)) })),
)

const phone = await startPhone()
for (let run = 0; run < RUNS; run++) {
  for (const measure of measures) {
    if (measure.values.some(value => value <= measure.limit)) continue
    const empty = await phone.timeOfStart('empty')
    const value = await measure.measure(phone)
    measure.values.push(value)
    measure.proportions.push(value / empty)
    await phone.forget()
  }
}
await phone.close()

for (const measure of measures) {
  const { isGood, text } = judge(measure)
  console.info(`${isGood ? 'ok      ' : 'TOO MUCH'}  ${measure.name}: ${text}`)
  if (!isGood) process.exitCode = 1
}
process.exit()
