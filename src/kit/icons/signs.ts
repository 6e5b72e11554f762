/*
 * Builds the signs that take the colour of the text around them, in contrast to the tiles of
 * `menus`. Most are shapes passed to `line`; `list` goes through `solid`, and the approval signs
 * and two of the brands through `filled`, which needs no stroke. The unread dot is written out by
 * itself, as its colour comes from `--danger`. All strings are made once, when the module loads,
 * and several names may show the same shape, such as `paisong` and `truck`.
 */
import { box, disc, line, solid } from './drawing'
import * as shapes from './shapes'

/**
 * `moments` starts its four strokes on this circle, at 12 3.5, 20.5 12, 12 20.5 and 3.5 12, which
 * are 12 ± 8.5. With another radius they would no longer meet it.
 */
const circle = disc(12, 12, 8.5)
/**
 * With `evenodd`, a disc inside the outline is left open: so the eyes in `weixin` show the ground,
 * whichever way round they are drawn. A `sign` is a white line on top, white on any ground, unlike
 * the details of `solid`. Without a sign, `sign && …` gives the empty string and no second path is
 * added.
 */
const filled = (d: string, sign = '') =>
  `<path fill="currentColor" stroke="none" fill-rule="evenodd" d="${d}"/>${sign && `<path stroke="#fff" d="${sign}"/>`}`

/**
 * Kept apart because two names, `share` and `share_icon`, show it.
 */
const share = line(['M14.5 4.5 20.5 10l-6 5.5V12c-5 0-8.5 1.8-11 6 .5-5.5 4-10 11-10.5z'])
/**
 * The second half is the first turned by 180° about 12 12: `M10 14` becomes `M14 10` and each step
 * changes its sign. Change both together, or the links no longer match.
 */
const link = line([
  'M10 14a4 4 0 0 0 5.7 0l3.2-3.2a4 4 0 0 0-5.7-5.7l-1.4 1.4M14 10a4 4 0 0 0-5.7 0l-3.2 3.2a4 4 0 0 0 5.7 5.7l1.4-1.4',
])

/** Signs of single screens: actions, messages, approval, brands. */
export const signs = {
  // Actions
  copy: line([
    `${box(8.5, 8.5, 12, 12, 1.5)}M5.5 15.5h-1a1 1 0 0 1-1-1v-10a1 1 0 0 1 1-1h10a1 1 0 0 1 1 1v1`,
  ]),
  share,
  share_icon: share,
  print: line([
    'M7 8V3.5h10V8M7 17H4.5a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1h15a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1H17M7 14h10v6.5H7z',
  ]),
  paisong: line(shapes.truck),
  ruku: line(['M12 4v10.5M7.5 10.5 12 15l4.5-4.5M4 14v5a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1v-5']),
  download: line(['M12 4v11M7.5 10.5 12 15l4.5-4.5M5 20h14']),
  undo: line(['M8.5 4.5 4 9l4.5 4.5M4.5 9H14a5.5 5.5 0 0 1 0 11H8']),
  refresh: line(['M19.5 9.5A8 8 0 0 0 4.8 8.5M4.5 14.5a8 8 0 0 0 14.7 1M4.5 4v4.5H9M19.5 20v-4.5H15']),
  swap: line(['M4 8.5h15.5L15.5 4.5M20 15.5H4.5l4 4']),
  link,
  drag: line(['M4.5 8h15M4.5 12h15M4.5 16h15']),
  minus: line(['M5 12h14']),
  settings: line(shapes.gear),
  log: line(shapes.clock),
  calendar: line(shapes.calendar),
  card: line(shapes.card),
  camera: line([
    `M4 7.5h3.5L9 5h6l1.5 2.5H20a1 1 0 0 1 1 1V18a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V8.5a1 1 0 0 1 1-1z${disc(12, 13, 3.5)}`,
  ]),
  image: line([`${box(3.5, 4.5, 17, 15, 1.5)}${disc(8.5, 9.5, 1.5)}M4 17.5l5-4.5 3 2.5 4.5-5 4 4`]),
  file: line(shapes.paper),
  list: solid([`${disc(4.5, 6, 0.3)}${disc(4.5, 12, 0.3)}${disc(4.5, 18, 0.3)}M9 6h11M9 12h11M9 18h11`]),
  grid: line([
    box(4, 4, 6.5, 6.5) + box(13.5, 4, 6.5, 6.5) + box(4, 13.5, 6.5, 6.5) + box(13.5, 13.5, 6.5, 6.5),
  ]),
  phone: line([`${box(6.5, 2.8, 11, 18.4, 2)}M10.8 18h2.4`]),
  info: line([`${circle}M12 11v5M12 8h.01`]),
  warning: line(['M12 4 21 19.5H3zM12 10v4.5M12 17h.01']),
  user: line(shapes.person),
  shop: line(shapes.stall),
  quality: line(shapes.lens),
  truck: line(shapes.truck),
  repair: line(shapes.wrench),
  scissors: line(shapes.scissors),
  material: line(shapes.spool),

  // Approval
  check_fun: filled(disc(12, 12, 9), 'm8 12.3 2.8 2.8L16 9.7'),
  shenpishibai: filled(disc(12, 12, 9), 'm9 9 6 6M15 9l-6 6'),
  shenpirenlanse: filled(disc(12, 12, 9), 'M12 7.2V12l3.2 2'),
  chaosongren1: filled(disc(12, 12, 9), 'M16.5 7.8 7.5 11.3l3.2 1.6 1.6 3.4z'),

  // Messages
  weiduxinxi: '<circle cx="12" cy="12" r="5" fill="var(--danger)" stroke="none"/>',

  // Other apps
  weixin: filled(
    `M9.5 4C5.4 4 2 6.8 2 10.2c0 2 1.1 3.7 2.8 4.8l-.7 2.2 2.5-1.3c.7.2 1.5.3 2.3.4a6 6 0 0 1-.2-1.5c0-3.4 3.2-6 7.1-6h.6C15.7 6 12.9 4 9.5 4z${disc(7, 8.6, 0.9)}${disc(12, 8.6, 0.9)}M22 14.7c0-2.8-2.8-5-6.1-5s-6.2 2.2-6.2 5 2.8 5.1 6.2 5.1c.7 0 1.4-.1 2-.3l2 1.1-.5-1.8c1.6-.9 2.6-2.4 2.6-4.1z${disc(13.9, 13.6, 0.8)}${disc(18, 13.6, 0.8)}`,
  ),
  moments: line([`${circle}M12 3.5 15.5 12M20.5 12 12 15.5M12 20.5 8.5 12M3.5 12 12 8.5`]),
  qq: filled(
    'M12 2.5c-3.4 0-5.8 2.5-5.8 6v1.7C4.9 11.8 4 13.7 4 15.3c0 1 .3 1.6.7 1.6.5 0 1-.6 1.5-1.4.3 1 .9 1.9 1.7 2.7-.9.3-1.5.8-1.5 1.4 0 1 1.8 1.6 3.9 1.6.7 0 1.3-.2 1.7-.5.4.3 1 .5 1.7.5 2.1 0 3.9-.6 3.9-1.6 0-.6-.6-1.1-1.5-1.4.8-.8 1.4-1.7 1.7-2.7.5.8 1 1.4 1.5 1.4.4 0 .7-.6.7-1.6 0-1.6-.9-3.5-2.2-5.1V8.5c0-3.5-2.4-6-5.8-6z',
  ),
}
