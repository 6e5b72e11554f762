import type { ToastOptions } from 'vant'

/**
 * How the toast of a scan looks: its colour is seen from the corner of the eye, and at the foot it keeps off the
 * camera picture, under which the phone would hide it.
 */
export function scanToast(tone: 'success' | 'warning' | 'danger') {
  return { position: 'bottom', className: `scan-toast is-${tone}` } satisfies ToastOptions
}
