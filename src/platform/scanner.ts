import { showFailToast } from 'vant'
import { isIOS } from './device'
import { pluginProxy } from './pluginProxy'

const FAILED = '扫码失败'

let scanning = false

/**
 * Reads one code with the camera; nothing when there is none, which the user has been told: a failure in the
 * scanner's own words, an empty result with `emptyText`. An empty text says nothing.
 */
export async function scanCode(emptyText = '', failureText = FAILED): Promise<string | undefined> {
  // The camera takes a moment to open, and a second tap would open it twice.
  if (scanning) return undefined
  scanning = true
  try {
    const text = await readCode()
    if (text === '' && emptyText) showFailToast(emptyText)
    return text || undefined
  } catch (error) {
    if (failureText) showFailToast(messageOf(error) || failureText)
    return undefined
  } finally {
    scanning = false
  }
}

/** Empty when the user backs out; nothing when the camera may not be used. */
function readCode(): Promise<string | undefined> {
  return new Promise((resolve, reject) => {
    const scan = pluginProxy.barcodeScanner('scan', ({ text }) => resolve(text ?? ''), reject)
    void scan.reached.then(reached => reached || resolve(undefined))
  })
}

function messageOf(error: unknown) {
  if (typeof error === 'string') return error
  const message = (error as { message?: unknown } | undefined)?.message
  return typeof message === 'string' ? message : ''
}

/** Shows the camera over the box and hands on every code it reads, until `hideScan`. */
export function innerScan(box: Element, read: (text: string) => void) {
  const { left, top, width, height, right, bottom } = box.getBoundingClientRect()
  pluginProxy.ZandoroQrcodeScan(
    'innerScan',
    ({ text }) => read(text),
    error => console.warn('The scanner did not start', error),
    {
      left,
      top,
      width,
      height,
      right,
      bottom,
      continue: true,
      disableBeep: false,
      vibrate: true,
      ...(isIOS() && { disableBeepEnabled: false }),
    },
  )
}

/** Resolves once the camera is gone, or had never been there. */
export function hideScan(): Promise<void> {
  return new Promise(resolve => {
    const done = () => resolve()
    const hide = pluginProxy.ZandoroQrcodeScan('hideScan', done, done)
    hide.error(done, true)
  })
}
