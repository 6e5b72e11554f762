/**
 * Draws the pictures that bring their own colours: two tilted stamps, which differ only in word
 * and colour, and the drawing for an empty list, which two names share. `stamp` sets its word in
 * the band between the lines at 8.4 and 15.6; three full-width characters of 5.6 take about 16.8
 * of the band's 18, so a longer word needs smaller type. Word and colour go into the markup as
 * they are, without escaping.
 */
const stamp = (text: string, colour: string) =>
  `<g transform="rotate(-18 12 12)" stroke="${colour}" opacity=".6">` +
  '<circle cx="12" cy="12" r="10.8" stroke-width=".7"/><circle cx="12" cy="12" r="9.6" stroke-width=".3"/>' +
  '<path stroke-width=".4" d="M3 8.4h18M3 15.6h18"/>' +
  `<text x="12" y="14" fill="${colour}" stroke="none" font-size="5.6" font-weight="700" text-anchor="middle">${text}</text>` +
  `<path fill="${colour}" stroke="none" d="m12 4 .6 1.3 1.5.2-1.1 1 .3 1.5-1.3-.7-1.3.7.3-1.5-1.1-1 1.5-.2zM8.5 17.2h7v.7h-7zM9.8 18.8h4.4v.7H9.8z"/></g>`

/** An empty clothes rail, and a box that waits for work. */
const nothing =
  '<ellipse cx="12" cy="20.7" rx="10" ry="1.3" fill="#e9edf3" stroke="none"/>' +
  '<g stroke="#cbd4e0" stroke-width=".7"><path d="M4.5 4.5v16M19.5 4.5v16M3.3 4.5h17.4M3.3 20.5h2.4M18.3 20.5h2.4"/></g>' +
  '<g stroke="#8fbdf5" stroke-width=".6"><path d="M8.3 4.5v1.4M8.3 5.9 5.8 8.2h5z"/><path transform="rotate(9 15 4.5)" d="M15 4.5v1.4M15 5.9l-2.5 2.3h5z"/></g>' +
  '<g stroke="none"><path fill="#d6e6fb" d="M7.3 13h9.4v6.7a.8.8 0 0 1-.8.8H8.1a.8.8 0 0 1-.8-.8z"/>' +
  '<path fill="#b4d2f8" d="m7.3 13-1.8-2.3h4.9L12 13zM16.7 13l1.8-2.3h-4.9L12 13z"/></g>' +
  '<path stroke="#5b93da" stroke-width=".6" d="M10.3 15.8v.4M13.7 15.8v.4M11 17.6a1.4 1.4 0 0 0 2 0"/>'

/** Stamps and the picture of an empty list; these keep their own colours. */
export const pictures = {
  yichexiao: stamp('已撤销', '#e5484d'),
  yishixiao: stamp('已失效', '#8d9299'),
  no_content: nothing,
  zanwushuju: nothing,
}
