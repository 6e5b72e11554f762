import { showSuccessToast } from 'vant'

/** Tells that it worked; resolves once the user has had the time to read it. */
export function showDone(message: string, duration = 500): Promise<void> {
  showSuccessToast({ message, duration, forbidClick: true })
  return new Promise(resolve => setTimeout(resolve, duration))
}
