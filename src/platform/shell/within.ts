import { pause } from '@/common/pause'

/** What the native side gives, which may never answer: then it fails after so many milliseconds. */
export function within<Answer>(patience: number, answer: Promise<Answer>): Promise<Answer> {
  const silence = pause(patience).then(() => {
    throw new Error('')
  })
  return Promise.race([answer, silence])
}
