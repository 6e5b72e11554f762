const REMARK = '\n备注：'

/** The page in a text of Base64. Its remark, which ends it, keeps the lines that were typed. */
export function printedPage(content: string) {
  const bytes = Uint8Array.from(atob(content), character => character.charCodeAt(0))
  const page = new TextDecoder().decode(bytes)
  const remark = page.indexOf(REMARK) + 1
  return remark
    ? `${page.slice(0, remark)}<div style="white-space: pre-wrap">${page.slice(remark)}</div>`
    : page
}
