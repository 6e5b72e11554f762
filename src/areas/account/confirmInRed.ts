import { askInRed } from '@/platform/dialogs'

/** True only for a tap on the red button. */
export async function confirmInRed(message: string, confirmButtonText: string) {
  return (await askInRed(message, confirmButtonText)) === 'confirm'
}
