/** The one loading sign over the page. A quick reply comes before it has faded in. */
let sign: HTMLElement | undefined

/** What is waited for: replies, or a screen. The end of the one leaves the other its sign. */
type Cause = 'reply' | 'screen'
const awaited = new Set<Cause>()

export function showLoading(what: Cause = 'reply') {
  awaited.add(what)
  if (sign) return
  sign = document.createElement('div')
  sign.className = 'page-loading'
  sign.setAttribute('role', 'status')
  sign.setAttribute('aria-label', '加载中')
  document.body.append(sign)
}

export function hideLoading(what: Cause = 'reply') {
  awaited.delete(what)
  if (awaited.size) return
  sign?.remove()
  sign = undefined
}
