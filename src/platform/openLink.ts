import { isAndroid } from './device'
import { shell } from './shell/shell'

interface InAppOptions {
  toolbarcolor?: string
  /** The back key goes back in the page's own history. */
  isdefaultgobackbutton?: boolean
}

function inAppOptions({ toolbarcolor = '#007CFF', isdefaultgobackbutton }: InAppOptions) {
  if (isAndroid()) return 'location=yes,zoom=no,toolbarposition=top'
  const look =
    'location=no,zoom=no,toolbarposition=top,transitionstyle=crossdissolve,closebuttoncaption=关闭,lefttoright=yes,closebuttoncolor=#ffffff'
  return `${look},toolbarcolor=${toolbarcolor}${isdefaultgobackbutton ? ',isdefaultgobackbutton=yes' : ''}`
}

/** Opens a page in the browser inside the app, or in the phone's own; in a browser, in a new tab. */
export function openLink(url: string, inApp = false, options: InAppOptions = {}) {
  if (!url) return
  const { inAppBrowser } = shell
  if (!inAppBrowser) window.open(url, '_blank', 'noopener')
  else if (inApp) inAppBrowser.open(url, '_blank', inAppOptions(options))
  else inAppBrowser.open(url, '_system')
}
