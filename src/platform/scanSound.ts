/*
 * Plays scan cues through a single player kept in `appRuntime.playSound`, which is stopped and
 * released before the next one replaces it.
 */
import { appRuntime } from './appRuntime'
import { APP_ONLY, browserEnvPlugins } from './shell/browserPlugins'
import { isAndroid } from './device'
import { shell } from './shell/shell'

type ScanSound = 'scanSuccess' | 'scanFail' | 'invalidBarcode' | 'networkError'

function play(file: string) {
  appRuntime.playSound?.stop()
  appRuntime.playSound?.release()
  const { media: Media, folders } = shell
  if (!Media) return
  const base = isAndroid() && folders ? `${folders.applicationDirectory}www/` : ''
  const player = new Media(
    `${base}media/scanner/${file}.mp3`,
    () => {},
    error => console.warn('The scan sound did not play', error),
  )
  appRuntime.playSound = player
  player.play({ numberOfLoops: 1, playAudioWhenScreenIsLocked: true })
}

/** A cue for every read code, then what came of it, which can also be felt. */
export function playSound(kind?: ScanSound) {
  if (!shell.present) return browserEnvPlugins.toast(APP_ONLY)
  if (!appRuntime.deviceready) return
  play(kind ? 'dengdeng' : 'di')
  if (!kind) return
  // The second `play` cuts off whatever still sounds, so `dengdeng` gets at most about 400 ms.
  setTimeout(() => {
    // The two remaining kinds are file names themselves: `networkError` plays
    // `media/scanner/networkError.mp3`.
    play(kind === 'scanSuccess' ? 'success' : kind === 'scanFail' ? 'fail' : kind)
    navigator.vibrate?.(1000)
  }, 400)
}
