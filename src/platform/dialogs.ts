import { closeDialog, showConfirmDialog, showDialog, type DialogOptions } from 'vant'
import { backButtonManager } from './backButtonManager'
import { endBusy } from './busy'

type DialogAnswer = 'confirm' | 'cancel' | 'back'

/** Leaves the dialog that is open. The kit shows one at a time: the next takes its place. */
let leave = () => {}

/** Closes what stands over the page, if anything does: a dialog unanswered, the sign of work that nobody waits for. */
export function leaveDialog() {
  void endBusy()
  closeDialog()
  leave()
}

/** Shows a dialog that the back key closes too. */
function answer(options: DialogOptions, show: typeof showDialog): Promise<DialogAnswer> {
  leave()
  return new Promise(resolve => {
    const node = backButtonManager.addHandler(leaveDialog)
    const settle = (given: DialogAnswer) => {
      backButtonManager.removeHandler(node)
      resolve(given)
    }
    leave = () => settle('back')
    const events = {
      onClickOverlay: () => options.closeOnClickOverlay && settle('cancel'),
      // Going back in the browser closes it unanswered.
      onClosed: leave,
    }
    show(Object.assign({ title: '提示', ...options }, events)).then(
      () => settle('confirm'),
      () => settle('cancel'),
    )
  })
}

function named(text: string | DialogOptions): DialogOptions {
  return typeof text === 'string' ? { message: text } : text
}

/** Asks, and tells apart how the question was left: where cancelling does something, the back key does not. */
export function ask(text: string | DialogOptions): Promise<DialogAnswer> {
  return answer(named(text), showConfirmDialog)
}

/** True only for a tap on the confirm button. */
export async function confirm(text: string | DialogOptions): Promise<boolean> {
  return (await ask(text)) === 'confirm'
}

/** Resolves once the user has closed it, whichever way. */
export async function alert(text: string | DialogOptions): Promise<void> {
  await answer(named(text), showDialog)
}

/** Asks before something that cannot be taken back, or that loses what was typed. */
export function askInRed(
  message: DialogOptions['message'],
  confirmButtonText: string,
): Promise<DialogAnswer> {
  return ask({ message, confirmButtonText, confirmButtonColor: '#E11919', cancelButtonColor: '#8D8E8E' })
}

/** True only for a tap on the red button. */
export async function confirmInRed(message: string, confirmButtonText: string): Promise<boolean> {
  return (await askInRed(message, confirmButtonText)) === 'confirm'
}
