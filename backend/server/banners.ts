/*
 * Draws the workbench's banners as SVG text, once, when the module loads. Small helpers return
 * fragments, banner lays them over a coloured ground, and the results are kept by name. The same
 * names make up the addresses in bannerUrls, and drawnBanner reads the name back out of such a
 * path. A new entry is therefore listed and found without further changes, as long as its name has
 * only letters, digits and underscores.
 */
import { CUTS, type Cut } from './pictures'

/**
 * The fragments have fixed coordinates, so another size changes the canvas but does not move what
 * is drawn on it.
 */
const WIDTH = 702
const HEIGHT = 240

/** A garment of 100 × 100, one and a half times that, hanging from the rail by its hook. */
const hanging = (cut: Cut, x: number, colour: string) =>
  `<g transform="translate(${x} 42) scale(1.5)">` +
  `<path d="M50 10V5a5 5 0 1 1 5-5M28 21l22-11 22 11" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/>` +
  `<path d="${CUTS[cut]}" fill="${colour}"/></g>`

const barcode = [3, 1, 2, 1, 1, 3, 1, 2, 2, 1, 3, 1, 1, 2]
  .map((width, index, all) => {
    // Each earlier bar takes four units for each step of its width, and a gap of four: the first
    // three bars start at 0, 16 and 24. The whole code is 148 wide and so fits the ticket's 216.
    const x = all.slice(0, index).reduce((sum, other) => sum + other * 4 + 4, 0)
    return `<path d="M${x} 0h${width * 4}v44h${-width * 4}z"/>`
  })
  .join('')

/** A bundle ticket as the cutting room prints it. */
const ticket = (x: number, y: number, turn: number, colour: string) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><rect width="216" height="140" rx="10" fill="${colour}"/>` +
  `<circle cx="108" cy="17" r="6" fill="#ef7d3c"/>` +
  `<path d="M22 44h96M22 62h60" stroke="#ef7d3c" stroke-width="8" stroke-linecap="round" opacity=".4"/>` +
  `<g transform="translate(22 80)" fill="#27364a">${barcode}</g></g>`

/** A roll of cloth, seen from its end. */
const roll = (x: number, y: number, colour: string) =>
  `<g transform="translate(${x} ${y})"><path d="M0-32h170v64H0z" fill="${colour}"/>` +
  `<ellipse cx="170" rx="15" ry="32" fill="${colour}"/><ellipse rx="15" ry="32" fill="#fff"/>` +
  `<ellipse rx="10" ry="22" fill="${colour}"/><ellipse rx="4" ry="9" fill="#fff"/></g>`

const text = (title: string, line: string) =>
  `<g fill="#fff" font-family="PingFang SC,Noto Sans CJK SC,Microsoft YaHei,sans-serif">` +
  `<text x="38" y="118" font-size="50" font-weight="700">${title}</text>` +
  `<text x="40" y="164" font-size="26" opacity=".95">${line}</text></g>`

/**
 * What comes later covers what came before, so the drawing goes last. The texts are put in as they
 * are and must be valid XML.
 */
const banner = (from: string, to: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">` +
  `<linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>` +
  `<path d="M0 0h${WIDTH}v${HEIGHT}H0z" fill="url(#g)"/>` +
  `<circle cx="590" cy="40" r="190" fill="#fff" opacity=".08"/><circle cx="420" cy="250" r="120" fill="#fff" opacity=".07"/>` +
  `${drawing}</svg>`

/**
 * The rail at height 30 belongs to the 42 in hanging: the hook reaches 5 above its origin, at one
 * and a half times the size, so its top lies at 34.5 and touches the rail. Move both together.
 */
const banners: Record<string, string> = {
  season: banner(
    '#3f5bd9',
    '#8b7bea',
    text('春夏新款开单', '款式、物料、工序一次备齐') +
      '<path d="M368 30h334" stroke="#fff" stroke-width="7" stroke-linecap="round"/>' +
      hanging('shirt', 352, '#ffd98a') +
      hanging('dress', 462, '#ff9f9b') +
      hanging('tshirt', 566, '#e9f6ff'),
  ),
  tickets: banner(
    '#ef7d3c',
    '#f7b44b',
    text('扫菲报数', '做了多少件，当天看得见') + ticket(462, 36, 13, '#fde3c4') + ticket(430, 66, -7, '#fff'),
  ),
  cloth: banner(
    '#128a78',
    '#47bd8f',
    text('面辅料进出', '账上有的，架上就有') +
      roll(474, 192, '#f4c95d') +
      roll(500, 128, '#ef8a76') +
      roll(466, 64, '#7fb4ef'),
  ),
}

/** The pictures that turn on the workbench. */
export const bannerUrls = Object.keys(banners).map(name => `/files/drawn/banner-${name}.svg`)

export function drawnBanner(path: string): string | undefined {
  // A path of another shape finds no banner and gives undefined.
  return banners[/^\/files\/drawn\/banner-(\w+)\.svg$/.exec(path)?.[1] ?? '']
}
