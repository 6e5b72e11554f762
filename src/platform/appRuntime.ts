import { version as appVersion } from '../../package.json'
import type { SoundPlayer } from './shell/shell'

/** What the whole client shares while it runs. */
export const appRuntime = {
  appVersion,
  /** Set once, when the shell reports that its plugins can be called; stays false in a browser. */
  deviceready: false,
  /** The scan sound now playing. */
  playSound: undefined as SoundPlayer | undefined,
}
