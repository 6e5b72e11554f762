import { nothingIfRefused } from '@/api/refusal'
import { ORDERSTATE } from '@/common/states/documentStates'
import { mayLose } from '@/navigation/unsaved'
import { tellGivenUp, useInSight } from '../page/useInSight'
import { maySendAgain } from '../useOnce'

/** Of a document: nobody changes a draft but who saves it. One that was submitted meanwhile cannot be saved over. */
export const draftOf = ({ order }: { order: { state: number; updateTime: number } }) =>
  order.state === ORDERSTATE.DRAFT ? order.updateTime : undefined

/**
 * For a record that is sent as a whole, though others may have it open, too: whoever saves last is asked before their
 * changes are lost. `find` gives it as it is by now, `contentOf` what counts of it.
 */
export function useOverwriting<Stored>(
  noun: string,
  find: () => Promise<Stored>,
  contentOf: (stored: Stored) => unknown = stored => stored,
) {
  const isInSight = useInSight()
  const textOf = (stored: Stored) => JSON.stringify(contentOf(stored)) as string | undefined
  let opened: string | undefined

  return {
    /** Told as the form begins with what is stored, and gives it back; of nothing, nothing is asked. */
    opened<Found extends Stored | undefined>(stored: Found) {
      opened = stored && textOf(stored)
      return stored
    },
    /** With the doubt that the last change may have been made: then what differs may be one's own. */
    async mayOverwrite(doubt = '') {
      const stored = opened && (await find().catch(nothingIfRefused))
      if (!isInSight()) {
        tellGivenUp()
        return false
      }
      const now = stored && textOf(stored)
      if (now && now === opened) return true
      if (doubt || !now) return maySendAgain(doubt)
      const isAgreed = await mayLose(`${noun}已有新的修改，继续保存将会覆盖`, '继续保存')
      // Should the server refuse what is sent, nobody is asked about the same change again.
      if (isAgreed) opened = now
      return isAgreed
    },
  }
}
