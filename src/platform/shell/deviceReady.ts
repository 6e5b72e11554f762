import { appRuntime } from '../appRuntime'
import { onShellEvent, shell } from './shell'

/** Resolves once the shell's plugins can be called; in a browser at once. */
export const deviceReady: Promise<void> = shell.present
  ? new Promise(resolve => {
      onShellEvent('deviceready', () => {
        appRuntime.deviceready = true
        resolve()
      })
    })
  : Promise.resolve()
