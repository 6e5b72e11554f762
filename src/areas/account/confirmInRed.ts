import { confirm } from '@/platform/dialogs'

/** Asks before something that cannot be taken back. */
export function confirmInRed(message: string, confirmButtonText: string) {
  return confirm({
    message,
    confirmButtonText,
    confirmButtonColor: '#E11919',
    cancelButtonColor: '#8D8E8E',
  })
}
