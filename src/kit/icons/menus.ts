/*
 * Builds, as strings of SVG, the tiles for the functions of the workbench: a white shape on a
 * rounded square in its subject's colour, some with a round badge at the lower right. The shapes
 * come from `shapes` and `core` or are put together in place, and `tile` lays ground, shape and
 * badge over one another in that order. `marks` holds what a badge can show. Everything is
 * computed once, when the module loads, so the tiles keep their own colours and don't follow the
 * text around them.
 */
import { bars, machine, shirt } from './core'
import { box, disc, solid, type Shape } from './drawing'
import * as shapes from './shapes'

/**
 * Drawn around 0 0 and not in the 24 × 24 of the shapes, because `tile` scales a mark by .72 and
 * then moves its origin to 17 17. A point at 3.2 so lands 2.3 from the middle of the badge, inside
 * its radius of 4.9. A mark that reaches much beyond 3.5 would run into the badge's rim.
 */
const marks = {
  in: 'M0-3.2v6.4M-2.8.4 0 3.2 2.8.4',
  out: 'M0 3.2v-6.4M-2.8-.4 0-3.2 2.8-.4',
  back: 'M-1.2-3.2-3.2-1.2l2 2M-3-1.2h3.8a2.2 2.2 0 0 1 0 4.4H-1.6',
  swap: 'M-3.2-1.4h6.2L1.2-3.2M3.2 1.4h-6.2l1.8 1.8',
  again: 'M2.6-1.7A3.1 3.1 0 1 0 3.1.6M3-3.5v2.1H.9',
  check: 'm-3 .2 2.1 2.1L3-2',
  list: 'M-3-2.5h6M-3 0h6M-3 2.5h3.5',
  person: 'M-1.5-1.8a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0-3 0zM-3 3.2a3 3 0 0 1 6 0',
  trend: 'm-3.2 2 2.2-2.5 1.8 1.5L3.2-2.2',
  yuan: 'M-2.3-3.2 0-.4l2.3-2.8M0-.4v3.8M-2.2 0h4.4M-2.2 1.8h4.4',
}

/**
 * `solid` fills with `currentColor` and draws details in `--icon-ground`: white and the tile's own
 * colour here, so details look cut out of the shape. SVG scales before it translates: without a
 * mark the middle 12 goes to 12 × .7 + 3.6 = 12 and stays centred; with one it goes to 12 × .68 +
 * 2.6 = 10.76, up and to the left, which makes room for the badge. Ground and badge set their own
 * stroke, or none, so that they don't take the one around them.
 */
const tile = (colour: string, shape: Shape, mark?: keyof typeof marks) =>
  `<g stroke="none"><rect width="24" height="24" rx="7" fill="${colour}"/></g>` +
  `<g style="color:#fff;--icon-ground:${colour}" stroke="currentColor" transform="${mark ? 'translate(2.6 2.6) scale(.68)' : 'translate(3.6 3.6) scale(.7)'}">${solid(shape)}</g>` +
  (mark
    ? `<circle cx="17" cy="17" r="4.9" fill="#fff" stroke="${colour}" stroke-width="1.4"/>` +
      `<path stroke="${colour}" stroke-width="1.9" transform="translate(17 17) scale(.72)" d="${marks[mark]}"/>`
    : '')

/**
 * Details for a shape, in the full 24 × 24; the mark of the same name is centred on 0 0, so the
 * two can't stand in for each other.
 */
const yuan = 'M8.8 8 12 12l3.2-4M12 12v5M9 12.5h6M9 15h6'
/**
 * Each of these colours is the ground of its tiles and also the colour of their details and
 * badges, so a change here keeps the three alike.
 */
const production = '#4b8df8'
/**
 * Also the ground of `book_icon` and `notice`, so a new colour reaches beyond the materials.
 */
const materials = '#f79a3e'
const goods = '#2bb39a'
const samples = '#9a7bea'
const figures = '#ee6b7f'
const basics = '#6487b8'

/** The functions of the workbench, a colour for each subject. */
export const menus = {
  more: tile('#9aa5b5', [
    box(4, 4, 6.5, 6.5, 1.5) +
      box(13.5, 4, 6.5, 6.5, 1.5) +
      box(4, 13.5, 6.5, 6.5, 1.5) +
      box(13.5, 13.5, 6.5, 6.5, 1.5),
  ]),

  // Production
  shengchanqingqiudan: tile(production, shapes.plane),
  shengchanjihuadanicon: tile(production, shapes.calendar),
  xunjiadan: tile(production, [shapes.bubble[0], 'M9 7l3 3.5L15 7M12 10.5v4M9.5 11h5M9.5 13h5']),
  scd: tile(production, machine),
  'a-gongxushenhe15x': tile(production, machine, 'check'),
  shengchanruku: tile(production, shapes.carton, 'in'),
  cipinfanchang: tile(production, shapes.factory, 'back'),
  shengchanchuku: tile(production, shapes.carton, 'out'),
  chukutuihuo1: tile(production, shapes.carton, 'back'),
  wfgl: tile(production, machine, 'out'),
  scjdmb: tile(production, [
    `${disc(5.5, 6, 2.6)}${disc(18.5, 6, 2.6)}${disc(18.5, 18, 2.6)}${disc(5.5, 18, 2.6)}M8 6h8M18.5 8.5v7M16 18H8`,
  ]),
  ccbf: tile(production, [shapes.scissors[0], disc(6.5, 17.5, 0.7) + disc(17.5, 17.5, 0.7)]),
  sfbs: tile(production, [
    'M3 8V3M3 3h5M16 3h5M21 3v5M21 16v5M21 21h-5M8 21H3M3 21v-5M7.5 8v8M10.5 8v8M13.5 8v8M16.5 8v8',
  ]),
  jiagongfeimobanicon: tile(production, shapes.paper, 'yuan'),
  chengyizhijian: tile(production, shapes.lens),
  cipinfanxiu: tile(production, shapes.wrench),
  gongxuwaifafanxiu: tile(production, machine, 'again'),
  waifahuishoujilu: tile(production, machine, 'in'),

  // Materials
  wuliaoguanli: tile(materials, shapes.spool),
  wuliaocaigou: tile(materials, shapes.cart),
  wuliaofahuo: tile(materials, shapes.truck),
  wuliaocaigoutuihuo: tile(materials, shapes.cart, 'back'),
  wuliaolingliao: tile(materials, shapes.spool, 'person'),
  lingliaotuiliao: tile(materials, shapes.spool, 'back'),
  wuliaohuiliao: tile(materials, shapes.spool, 'again'),
  wuliaoruku: tile(materials, shapes.spool, 'in'),
  wuliaochuku: tile(materials, shapes.spool, 'out'),
  wuliaopandian: tile(materials, shapes.spool, 'check'),
  wuliaotiaobo: tile(materials, shapes.spool, 'swap'),
  wuliaokucunliushui: tile(materials, shapes.spool, 'list'),

  // Finished goods
  spgl: tile(goods, shirt),
  chengpinruku: tile(goods, shirt, 'in'),
  chengpinchuku: tile(goods, shirt, 'out'),
  chengpintiaobo: tile(goods, shirt, 'swap'),
  chengpinpandian: tile(goods, shirt, 'check'),
  kcls: tile(goods, shirt, 'list'),

  // Samples
  yangyikucun: tile(samples, shapes.dress),
  yangyijiehuan: tile(samples, shapes.dress, 'swap'),
  bandanguanli: tile(samples, shapes.setSquare),

  // Figures
  jgcdz: tile(figures, [shapes.book[0], yuan]),
  xcjj: tile(figures, [disc(12, 12, 9), 'M8.5 7 12 11.3 15.5 7M12 11.3v6M8.7 12h6.6M8.7 14.7h6.6']),
  zhls: tile(figures, shapes.card),
  feiyongbaoxiao: tile(figures, [shapes.receipt[0], 'M8.5 8h7M8.5 12h7']),
  shengchanbaobiao: tile(figures, bars),
  gongchangchuhuofenxi: tile(figures, shapes.factory, 'trend'),
  wuliaocaigoubaobiao: tile(figures, shapes.cart, 'trend'),
  zhijiantongji: tile(figures, shapes.pie),

  // Basics
  gysgl: tile(basics, shapes.factory),
  khgl: tile(basics, shapes.person),
  yggl: tile(basics, shapes.people),
  ckgl: tile(basics, shapes.warehouse),
  jsqx: tile(basics, shapes.shield),
  zzjg: tile(basics, shapes.tree),
  xtpz: tile(basics, shapes.gear),
  grpz: tile(basics, shapes.person, 'check'),
  daibanrenwuguize1: tile(basics, shapes.clipboard, 'check'),
  rizhichaxun: tile(basics, shapes.clock),

  // Tutorial
  book_icon: tile(materials, [
    'M12 6.5c-2.5-2-5.5-2.2-9-2v14c3.5-.2 6.5 0 9 2 2.5-2 5.5-2.2 9-2v-14c-3.5-.2-6.5 0-9 2z',
    'M12 7.5v11.5',
  ]),

  // Messages
  notice: tile(materials, shapes.bell),
  service_message: tile(goods, [shapes.bubble[0], 'M8 8.5h8M8 12.5h5']),
  shengchanxiaoxi: tile(production, machine),
}
