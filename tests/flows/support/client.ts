import { chromium, type Browser, type Page } from 'playwright-core'
import { afterAll, beforeAll, expect } from 'vitest'
import { createServer, preview, type PreviewServer, type ViteDevServer } from 'vite'
import { findChromium } from '../../../scripts/chromium.mjs'

/** Of the factories: some lists end at midnight there, wherever the phone is. The back end runs in it, too. */
const TIME_ZONE = process.env.TZ

export { logIn, PASSWORD, type Account } from './logIn'

const PHONE = {
  viewport: { width: 375, height: 812 },
  hasTouch: true,
  isMobile: true,
  locale: 'zh-CN',
  timezoneId: TIME_ZONE,
}

/** Takes away what the oldest web views lack: the build has to bring as much of it as the client uses. */
function growOld() {
  const younger: [object, ...string[]][] = [
    [window, 'BigInt', 'WeakRef', 'queueMicrotask', 'requestIdleCallback', 'structuredClone'],
    [Array.prototype, 'at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'],
    [String.prototype, 'at', 'matchAll', 'replaceAll'],
    // Of all iterators.
    [Object.getPrototypeOf(Object.getPrototypeOf([].values())), 'filter', 'find', 'map', 'some', 'toArray'],
    [Set.prototype, 'difference', 'intersection', 'union'],
    [Object, 'fromEntries', 'groupBy', 'hasOwn'],
    [Promise, 'allSettled', 'any', 'try', 'withResolvers'],
    [Intl, 'DisplayNames', 'ListFormat', 'RelativeTimeFormat', 'Segmenter'],
    [Blob.prototype, 'arrayBuffer', 'stream', 'text'],
    [URL, 'canParse', 'parse'],
    [URLSearchParams.prototype, 'size'],
    [AbortSignal, 'any', 'timeout'],
    [AbortSignal.prototype, 'throwIfAborted'],
    [Crypto.prototype, 'randomUUID'],
    [Element.prototype, 'getAnimations', 'replaceChildren'],
    [HTMLFormElement.prototype, 'requestSubmit'],
    [CanvasRenderingContext2D.prototype, 'createConicGradient', 'reset', 'roundRect'],
  ]
  for (const [holder, ...names] of younger) for (const name of names) Reflect.deleteProperty(holder, name)
}

async function serveCatalogue() {
  const server = await createServer({ server: { port: 0 }, logLevel: 'warn' })
  return server.listen()
}

const serveBuild = () =>
  preview({ build: { outDir: process.env.DIST ?? 'dist' }, preview: { port: 0 }, logLevel: 'warn' })

/**
 * Serves the built client with a back end of its own to the flows of one file, or the catalogue of its parts.
 * Each call of the result is another phone.
 */
export function useClient(shown: 'client' | 'catalogue' = 'client') {
  let server: PreviewServer | ViteDevServer
  let browser: Browser
  let address = ''

  beforeAll(async () => {
    server = await (shown === 'client' ? serveBuild() : serveCatalogue())
    address = `${server.resolvedUrls?.local[0]}${shown === 'client' ? '' : 'catalogue/'}`
    browser = await chromium.launch({
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    })
  })
  afterAll(async () => {
    await browser?.close()
    await server?.close()
  })

  /** A phone on which the client has just been opened; `prepare` runs before it starts. */
  return async function openPhone(prepare?: (page: Page) => Promise<unknown>) {
    const page = await (await browser.newContext(PHONE)).newPage()
    page.setDefaultTimeout(20_000)
    page.on('pageerror', error => expect.fail(`The page failed: ${error.stack}`))
    // Screens come when they are needed: hundreds of files for each phone would only keep the machine busy.
    await page.route('**/screens.json', route => route.abort())
    if (shown === 'client') await page.addInitScript(growOld)
    await prepare?.(page)
    await page.goto(address)
    return page
  }
}
