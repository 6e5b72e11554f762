import { showToast } from 'vant'
import { answersHere } from '@/api/client'
import { tellGivenUp, useInSight } from './useInSight'

/**
 * Does a step of a form with all that was chosen or scanned a moment ago: `patiently(() => save())`. Whoever leaves
 * before that is there has given the step up.
 */
export function usePatience() {
  const isInSight = useInSight()
  return async (act?: () => unknown) => {
    const isReady = await answersHere()
    if (!isInSight()) tellGivenUp()
    else if (isReady) await act?.()
    else showToast('数据还未加载完成，请稍后再试')
  }
}
