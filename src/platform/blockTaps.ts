import { closeToast, showLoadingToast } from 'vant'

/** Says what is being done, and lets nobody tap anything before it is. */
export async function blockTaps<Result>(message: string, work: () => Promise<Result>): Promise<Result> {
  showLoadingToast({ message, forbidClick: true, duration: 0 })
  try {
    return await work()
  } finally {
    closeToast()
  }
}
