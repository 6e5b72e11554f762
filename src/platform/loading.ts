/** The one loading sign over the page. A quick reply comes before it has faded in. */
let sign: HTMLElement | undefined

export function showLoading() {
  if (sign) return
  sign = document.createElement('div')
  sign.className = 'page-loading'
  sign.setAttribute('role', 'status')
  sign.setAttribute('aria-label', '加载中')
  document.body.append(sign)
}

export function hideLoading() {
  sign?.remove()
  sign = undefined
}
