import { isAndroid } from './device'

export function getLogChannel(): string {
  return isAndroid() ? 'zd-android-scm' : 'zd-ios-scm'
}
