const stamp = (text: string, colour: string) =>
  `<g transform="rotate(-18 12 12)" stroke="${colour}" opacity=".8">` +
  '<circle cx="12" cy="12" r="10.6" stroke-width=".7"/><circle cx="12" cy="12" r="9.3" stroke-width=".3"/>' +
  '<path stroke-width=".4" d="M3.3 8.6h17.4M3.3 15.4h17.4"/>' +
  `<text x="12" y="13.9" fill="${colour}" stroke="none" font-size="5.2" font-weight="700" text-anchor="middle">${text}</text>` +
  `<path fill="${colour}" stroke="none" d="m12 4.3.6 1.3 1.4.1-1 1 .3 1.4-1.3-.7-1.3.7.3-1.4-1-1 1.4-.1zM8 17h8v.6H8zM9 18.5h6v.6H9z"/></g>`

// An empty clothes rail.
const nothing = ''

export const pictures: Record<string, string> = {
  yichexiao: stamp('已撤销', '#e5484d'),
  yishixiao: stamp('已失效', '#8d9299'),
  no_content: nothing,
  zanwushuju: nothing,
}
