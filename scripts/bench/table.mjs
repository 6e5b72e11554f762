import { build, preview } from 'vite'

const RUNS = 9

const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** A page on a cheap phone. */
async function openPhone(browser, url) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
  })
  const page = await context.newPage()
  await page.goto(url, { waitUntil: 'networkidle' })
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  return page
}

/** Milliseconds of work from a tap to the picture that follows it. */
function timeOfTap(page, text) {
  return page.evaluate(
    text =>
      new Promise(resolve => {
        const button = [...document.querySelectorAll('button')].find(
          ({ textContent }) => textContent.trim() === text,
        )
        // Taken at the start of a frame, the tap does not wait for the next one.
        requestAnimationFrame(() => {
          const start = performance.now()
          const { port1, port2 } = new MessageChannel()
          port1.addEventListener('message', () => resolve(performance.now() - start))
          port1.start()
          port2.postMessage('painted')
          button.click()
        })
      }),
    text,
  )
}

/** Milliseconds a frame takes while 1,000 rows pass at the speed of a firm swipe. */
function timeOfFrame(page) {
  return page.evaluate(
    () =>
      new Promise(resolve => {
        const grid = document.querySelector('.zd-grid')
        const PIXELS_PER_MS = 2
        const start = performance.now()
        let frames = 0
        const scroll = () => {
          const time = performance.now() - start
          grid.scrollTop = time * PIXELS_PER_MS
          frames++
          if (time < 3000) requestAnimationFrame(scroll)
          else resolve(time / frames)
        }
        requestAnimationFrame(scroll)
      }),
  )
}

async function measure(browser, url) {
  const page = await openPhone(browser, url)
  const paint = await timeOfTap(page, 'grid')
  const edits = []
  const taps = []
  for (const [row, quantity] of [77, 8, 125, 60, 31].entries()) {
    edits.push(await timeOfTap(page, 'edit'))
    await page.locator('tbody tr').nth(row).locator('td').nth(2).click()
    await page.locator('input').fill(String(quantity))
    taps.push(await timeOfTap(page, '确定'))
    // The button takes the next tap after a pause.
    await page.waitForTimeout(600)
  }
  await timeOfTap(page, 'report')
  const frame = await timeOfFrame(page)
  await page.context().close()
  return { paint, edit: median(edits), tap: median(taps), frame }
}

export async function table({ browser }) {
  const outDir = `${process.cwd()}/.cache/bench/table`
  const shared = { root: 'scripts/bench/table', configFile: 'vite.config.ts', logLevel: 'error' }
  await build({ ...shared, build: { outDir, emptyOutDir: true } })
  const server = await preview({ ...shared, configFile: false, build: { outDir }, preview: { port: 0 } })
  const runs = []
  for (let run = 0; run < RUNS; run++) runs.push(await measure(browser, server.resolvedUrls.local[0]))
  await server.close()
  const of = name => median(runs.map(run => run[name]))
  return [
    { name: 'a 12 × 10 colour and size grid painted', value: of('paint'), unit: 'ms', limit: 200 },
    { name: 'one edit with all its totals', value: of('edit'), unit: 'ms', limit: 30 },
    { name: 'the same from the editor, which closes meanwhile', value: of('tap'), unit: 'ms' },
    { name: 'a frame while 1,000 rows scroll', value: of('frame'), unit: 'ms', limit: 1000 / 33 },
  ]
}
