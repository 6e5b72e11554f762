import { showFailToast } from 'vant'
import { isIOS } from './device'
import { answerOf, pluginProxy } from './shell/pluginProxy'
import type { ScanResult } from './shell/shell'

const FAILED = '扫码失败'

/** Printed codes may end in a line break, which nobody sees or types. */
const textOf = (result?: Partial<ScanResult>) => (result?.text ?? '').trim()

/**
 * Reads one code with the camera; nothing when there is none, which the user has been told: a failure in the
 * scanner's own words, an empty result with `emptyText`. An empty text says nothing.
 */
export async function scanCode(emptyText = '', failureText = FAILED): Promise<string | undefined> {
  try {
    const result = await answerOf<ScanResult>((resolve, reject) =>
      pluginProxy.barcodeScanner('scan', resolve, reject),
    )
    const text = textOf(result)
    if (result && !text && emptyText) showFailToast(emptyText)
    return text || undefined
  } catch (error) {
    if (failureText) showFailToast((error instanceof Error && error.message) || failureText)
    return undefined
  }
}

/**
 * Shows the camera over the box and hands on every code it reads, until `hideScan`. `fail` is called when there is no
 * camera to show.
 */
export function innerScan(box: Element, read: (text: string) => void, fail: () => void) {
  const { left, top, width, height, right, bottom } = box.getBoundingClientRect()
  const { reached } = pluginProxy.ZandoroQrcodeScan(
    'innerScan',
    result => read(textOf(result)),
    error => {
      console.warn('The scanner did not start', error)
      fail()
    },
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
  void reached.then(isReached => isReached || fail())
}

/** Resolves once the camera is gone, had never been there, or does not tell. */
export async function hideScan(): Promise<void> {
  try {
    await answerOf((resolve, reject) => {
      const call = pluginProxy.ZandoroQrcodeScan('hideScan', resolve, reject)
      call.error(undefined, true)
      return call
    })
  } catch (error) {
    console.warn('The scanner did not close', error)
  }
}
