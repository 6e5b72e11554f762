import { ref } from 'vue'
import { RequestError } from '@/api/client'
import { confirmInRed } from '@/platform/dialogs'
import { renew } from './page/useLoad'

interface Options {
  /** What the screen shows: after a refusal, or without an answer, that may be another thing by now. */
  load?: () => Promise<unknown>
}

const LOST = '上次提交没有收到结果，可能已经成功。请先到列表中核对，确认没有成功再提交。'
const DONE = '上次提交已经成功，再次提交会重复。'

/** Asked before a change is sent, with the doubt that the last one may have been made; see `useOverwriting`. */
export type MayOverwrite = (doubt: string) => Promise<boolean>

/** Asks whether a change is to be sent again that may have been made; without a doubt, nothing is asked. */
export const maySendAgain: MayOverwrite = async doubt => !doubt || confirmInRed(doubt, '再次提交')

/** Work that a second tap must not start again, such as saving. */
export function useOnce({ load }: Options = {}) {
  const busy = ref(false)
  /** The last change was made, or may have been: another one could pay, store or order twice. */
  let doubt = ''

  async function once(work: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    try {
      await work()
    } catch (error) {
      // A refusal has been shown, and what was typed stays for another try.
      if (!(error instanceof RequestError)) throw error
      if (load && (error.reply || error.isLost)) await renew(load)
    } finally {
      busy.value = false
    }
  }

  /**
   * Makes a change, unless the user finds that the last one was made after all; then what follows from it. That
   * answers false where the form stays as it is.
   */
  async function send<Reply>(
    request: () => Promise<Reply>,
    next?: (reply: Reply) => unknown,
    mayOverwrite: MayOverwrite = maySendAgain,
  ) {
    if (!(await mayOverwrite(doubt))) return
    const reply = await request().catch((error: unknown) => {
      // What has not left the phone says nothing of what was sent before.
      if (error instanceof RequestError && (error.isLost || error.reply)) doubt = error.isLost ? LOST : ''
      throw error
    })
    // Should what follows fail, the form is still there: it must not be sent again unasked.
    doubt = DONE
    if ((await next?.(reply)) !== false) doubt = ''
  }

  return { busy, once, send }
}
