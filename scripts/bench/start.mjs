import { build, preview } from 'vite'

const RUNS = 9

/** Milliseconds from the navigation to a field that can be typed into, with an empty cache. */
async function timeToField(browser, url) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
  })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  await page.addInitScript(() => {
    localStorage.setItem('vuex', '{"user":{"isUsedApp":true}}')
    const look = () => {
      if (document.querySelector('input')) {
        // The frame after the one that paints it.
        requestAnimationFrame(() => requestAnimationFrame(() => (window.usable = performance.now())))
      } else requestAnimationFrame(look)
    }
    look()
  })
  await page.goto(url)
  const time = await (await page.waitForFunction(() => window.usable)).jsonValue()
  await context.close()
  return time
}

const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]

/** The login against a page that holds nothing but one field of the same control kit. */
export async function start({ browser }) {
  const outDir = process.cwd() + '/.cache/bench/start'
  await build({
    root: 'scripts/bench/start',
    configFile: false,
    logLevel: 'error',
    build: { outDir, emptyOutDir: true },
  })
  const servers = [
    await preview({ preview: { port: 0 }, logLevel: 'error' }),
    await preview({ configFile: false, build: { outDir }, preview: { port: 0 }, logLevel: 'error' }),
  ]
  const [client, empty] = servers.map(({ resolvedUrls }) => resolvedUrls.local[0])
  const times = { client: [], empty: [] }
  for (let run = 0; run < RUNS; run++) {
    times.client.push(await timeToField(browser, client))
    times.empty.push(await timeToField(browser, empty))
  }
  for (const server of servers) await server.close()
  const ready = median(times.client)
  const least = median(times.empty)
  return [
    { name: 'cold start to a login that can be typed into', value: ready, unit: 'ms', limit: least * 1.5 },
    { name: 'the same for a page with one field', value: least, unit: 'ms' },
  ]
}
