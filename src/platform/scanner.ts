import { showFailToast } from 'vant'
import { isIOS } from './device'
import { answerOf, pluginProxy } from './shell/pluginProxy'
import type { ScanResult } from './shell/shell'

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
    const result = await answerOf<ScanResult>((resolve, reject) =>
      pluginProxy.barcodeScanner('scan', resolve, reject),
    )
    if (result && !result.text && emptyText) showFailToast(emptyText)
    return result?.text || undefined
  } catch (error) {
    if (failureText) showFailToast((error instanceof Error && error.message) || failureText)
    return undefined
  } finally {
    scanning = false
  }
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
