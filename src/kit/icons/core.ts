import { box, disc, line, solid, type Shape } from './drawing'

export const shirt: Shape = [
  'M8.6 3.8 4 6 2.7 10.6l3.5 1V20h11.6v-8.4l3.5-1L20 6l-4.6-2.2a3.5 3.5 0 0 1-6.8 0z',
]
export const machine: Shape = [
  `M5 3.8h12.5a2.5 2.5 0 0 1 2.5 2.5v11h-4.5V10a1 1 0 0 0-1-1H8.5v3H4V4.8a1 1 0 0 1 1-1zM6.2 12v2.8${box(2.8, 17.3, 18.4, 3, 0.8)}`,
]
export const bars: Shape = [box(3.5, 12, 4, 8, 0.8) + box(10, 4, 4, 16, 0.8) + box(16.5, 8.5, 4, 11.5, 0.8)]
const house: Shape = ['M4 10.5 12 4l8 6.5V19a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1z', 'M9.5 16h5']
const tiles: Shape = [
  box(4, 4, 6.5, 6.5, 1.2) +
    box(4, 13.5, 6.5, 6.5, 1.2) +
    box(13.5, 13.5, 6.5, 6.5, 1.2) +
    disc(16.75, 7.25, 3.25),
]
const circled = (sign: string) => line([disc(12, 12, 8.5) + sign])

const add = line(['M12 5v14M5 12h14'])
const remove = line([
  'M4.5 6.5h15M9 6V4.6a.8.8 0 0 1 .8-.8h4.4a.8.8 0 0 1 .8.8V6M6.2 6.5 7 19.2a1 1 0 0 0 1 1h8a1 1 0 0 0 1-1l.8-12.7M10 10.5v5.5M14 10.5v5.5',
])

/** What the login, the tab bar and the head of a list show: part of the first load. */
export const coreIcons = {
  home: line(house),
  home_active: solid(house),
  goods: line(shirt),
  goods_active: solid(shirt),
  product: line(machine),
  product_active: solid(machine),
  statistics: line(bars),
  statistics_active: solid(bars),
  basis: line(tiles),
  basis_active: solid(tiles),

  left: line(['m14.5 5-7 7 7 7']),
  right: line(['m9.5 5 7 7-7 7']),
  up: line(['m5 14.5 7-7 7 7']),
  down: line(['m5 9.5 7 7 7-7']),

  search: line([disc(11, 11, 6.5), 'M16 16l4 4']),
  scan: line([
    'M4 8V5a1 1 0 0 1 1-1h3M16 4h3a1 1 0 0 1 1 1v3M20 16v3a1 1 0 0 1-1 1h-3M8 20H5a1 1 0 0 1-1-1v-3M4 12h16',
  ]),
  filter: line(['M4 5h16l-6.2 7.2v6.3l-3.6-2v-4.3z']),
  close: line(['m6 6 12 12M18 6 6 18']),
  clear: `<path fill="currentColor" stroke="none" d="${disc(12, 12, 9)}"/><path stroke="#fff" d="m9 9 6 6M15 9l-6 6"/>`,
  check: line(['m5 12.5 4.5 4.5L19 7.5']),
  add,
  xinzeng: add,
  add_fun: circled('M12 8v8M8 12h8'),
  delete: remove,
  delete_icon: remove,
  edit: line(['M14.5 5.5 4.5 15.5V19.5h4l10-10zM12.5 7.5l4 4']),
  dots: solid([disc(5.5, 12, 0.5) + disc(12, 12, 0.5) + disc(18.5, 12, 0.5)]),
  help: circled('M9.6 9.6a2.4 2.4 0 1 1 3.4 2.2c-.7.4-1 .8-1 1.5M12 16.3h.01'),
}
