import { showSuccessToast } from 'vant'
import { pause } from '@/common/pause'

/** Tells that it worked; resolves once the user has had the time to read it. */
export function showDone(message: string, duration = 500): Promise<void> {
  showSuccessToast({ message, duration, forbidClick: true })
  return pause(duration)
}
