import { isAndroid } from '../device'
import { shell } from './shell'

export function nativeToast(message: string, duration = 'long', position = 'bottom') {
  const { toast } = shell
  if (!toast) return console.info(message)
  toast.hide()
  toast.show(message, duration, position)
}

/** Resolves once the user has closed it; at once outside the shell, where it only reaches the log. */
export function nativeAlert(message?: string, { title = '提示', button = '确定' } = {}): Promise<void> {
  return new Promise(resolve => {
    const { dialogs } = shell
    if (!dialogs) {
      console.info(message)
      resolve()
    } else if (isAndroid() && !message) {
      dialogs.alert(title, resolve, '提示', button)
    } else {
      dialogs.alert(message ?? '', resolve, title, button)
    }
  })
}
