import { showToast } from 'vant'

export const APP_ONLY = '此功能需要在App中才能使用'

let turn = 0

/** What a browser does in place of the shell's plugins. */
export const browserEnvPlugins = {
  toast(message: string, duration?: string) {
    // The time of a toast begins anew only when something about it has changed.
    turn = 1 - turn
    showToast({ message, duration: (duration === 'long' ? 4000 : 2000) + turn })
  },

  clipboard(text: string, success?: () => void, failure?: () => void) {
    const field = document.createElement('textarea')
    field.value = text
    field.readOnly = true
    field.style.cssText = 'position: fixed; top: 0; z-index: -1; opacity: 0'
    document.body.append(field)
    field.select()
    const copied = document.execCommand('copy')
    field.remove()
    if (copied) success?.()
    else failure?.()
  },
}
