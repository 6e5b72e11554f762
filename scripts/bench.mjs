import { chromium } from 'playwright-core'
import { start } from './bench/start.mjs'
import { table } from './bench/table.mjs'
import { findChromium } from './chromium.mjs'

// Figures of the built client at a phone's size, the processor slowed six times. Run `npm run build` first.
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
})
for (const measure of [start, table]) {
  for (const { name, value, unit, limit } of await measure({ browser })) {
    const verdict = limit === undefined ? '' : ` (at most ${limit.toFixed(0)})`
    console.info(`${name}: ${value.toFixed(0)} ${unit}${verdict}`)
  }
}
await browser.close()
