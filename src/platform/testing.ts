import { closeToast, setDialogDefaultOptions } from 'vant'
import { backButtonManager } from './backButtonManager'

export { installShell, type ShellSetup } from '../../tests/flows/support/shell'

/** Each test empties the page, so toasts and dialogs need a new place before the next one, and nothing is open any more. */
export function freshOverlays() {
  closeToast(true)
  let open
  while ((open = backButtonManager.popHandler())) backButtonManager.removeHandler(open)
  const place = document.createElement('div')
  document.body.append(place)
  setDialogDefaultOptions({ teleport: place })
}

/** Waits for answers of the shell, one after the other, and for what they draw. */
export async function settled() {
  // A single wait would be over too early on a busy machine.
  for (let turn = 0; turn < 20; turn++) await new Promise(resolve => setTimeout(resolve, 1))
}

export function tap(text: string) {
  const buttons = [...document.querySelectorAll('button')]
  const button = buttons.find(({ textContent }) => textContent.trim() === text)
  if (!button) throw new Error(`No button ${text}`)
  button.click()
}
