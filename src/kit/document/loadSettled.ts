import { isRefused } from '@/api/refusal'
import { loadsAsForm, renew } from '../page/useLoad'

/**
 * The `load` of `useDocumentEditor` for a document that may still be written: after a refusal it is loaded anew once
 * somebody else has settled it. As long as it `isOpen`, what is typed stays.
 */
export function loadSettled(load: () => Promise<unknown>, isOpen: () => Promise<boolean>) {
  // It would not follow a save whose answer comes after it was opened again.
  loadsAsForm()
  return async () => {
    // One that is gone says so as it is loaded. Without an answer it may be open still.
    if (!(await isOpen().catch(error => !isRefused(error)))) await renew(load)
  }
}
