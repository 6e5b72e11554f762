import { shell } from './shell'

/** The shell keeps its picture up until the first screen can be seen. */
export function hideSplashScreen() {
  shell.splashScreen?.hide()
}
