import { isIOS } from './device'
import { pluginProxy } from './pluginProxy'

/**
 * Reads one code with the camera; nothing when the user backs out or the camera may not be used.
 * Rejects when the scanner fails, with its message, which may be empty.
 */
export function scanCode(): Promise<string | undefined> {
  return new Promise((resolve, reject) => {
    const scan = pluginProxy.barcodeScanner(
      'scan',
      ({ text }) => resolve(text || undefined),
      error => reject(error instanceof Error ? error : new Error(messageOf(error))),
    )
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
