/*
 * Holds the shapes that tiles and signs share, as path data in the 24 × 24 of an icon. The first
 * string is the body, which `solid` fills; the second holds the details, which it draws over the
 * body in the ground's colour. `line` joins both into one path, so details have to begin with an
 * absolute `M`: a relative start would depend on where the body ends. A change to a shape shows
 * wherever it is used, as a line and solid.
 */
import { box, disc, type Shape } from './drawing'

export const paper: Shape = [
  'M6 3h8l5 5v12a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1z',
  'M8.5 12h7M8.5 16h5',
]
export const clipboard: Shape = [
  box(4.5, 4.5, 15, 16.5, 1.8) + box(9, 2.8, 6, 3.4, 1),
  'M8.5 11h7M8.5 15.5h5',
]
/**
 * The two rings belong to the body, since they stand out above the sheet, from 3 to 6 with its
 * edge at 5. As details they would take the ground's colour and vanish there.
 */
export const calendar: Shape = [
  `${box(3.5, 5, 17, 15.5, 1.8)}M8 3v3M16 3v3`,
  'M4 10h16M8 14.5h2.5M13.5 14.5H16',
]
/**
 * Has no details, so that a user can put his own on the cover, as `menus` does with `book[0]`; the
 * same goes for `receipt` and `bubble`.
 */
export const book: Shape = ['M6.5 3H19v18H6.5A1.5 1.5 0 0 1 5 19.5v-15A1.5 1.5 0 0 1 6.5 3z']
export const receipt: Shape = ['M5 3h14v17.5l-2.3-1.5-2.4 1.5L12 19l-2.3 1.5L7.3 19 5 20.5z']
export const card: Shape = [box(2.5, 5, 19, 14, 2), 'M3 10h18M6.5 15h4']
export const bubble: Shape = [
  'M4.5 4h15a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1H12l-4.5 3.5V17h-3a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z',
]
export const bell: Shape = ['M12 3.5a6 6 0 0 0-6 6V14l-1.5 3h15L18 14V9.5a6 6 0 0 0-6-6zM10 20.3h4']
export const plane: Shape = ['M21 3 3 10.2l6.5 3.3L13 20.5z', 'M9.5 13.5 15 9']
export const clock: Shape = [disc(12, 12, 8.5), 'M12 7.2V12l3.2 2']
export const lens: Shape = [`${disc(10.5, 10.5, 7)}M15.8 15.8l4.7 4.7`, 'M7.8 10.7l2 2 3.5-3.7']

export const spool: Shape = [
  box(5, 3, 14, 3.6, 0.8) + box(5, 17.4, 14, 3.6, 0.8) + 'M7 6.6h10v10.8H7z',
  'M7.5 11l9-2M7.5 14.5l9-2',
]
export const dress: Shape = [
  'M8.8 3l.6 3.2L8.2 11 4.5 20.5h15L15.8 11l-1.2-4.8.6-3.2-1.9 1.8a1.9 1.9 0 0 1-2.6 0z',
  'M8.8 11h6.4',
]
export const setSquare: Shape = ['M4 3.5v17h17z', 'M8.2 13v3.3h3.3z']
/**
 * The rings are part of the body and so become full discs when solid; `menus` adds small discs as
 * details to show the holes.
 */
export const scissors: Shape = [
  `${disc(6.5, 17.5, 2.8)}${disc(17.5, 17.5, 2.8)}M8.2 15.2 17 3.5M15.8 15.2 7 3.5`,
]

export const carton: Shape = [
  'M4 8.5 6.5 4h11L20 8.5v11a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1z',
  'M4.5 8.5h15M12 4.5v4',
]
export const cart: Shape = [
  `M5.5 7h15l-1.8 8.5H7.5zM2.5 3.5h2.2l2.8 12${disc(9, 19.3, 1.2)}${disc(17, 19.3, 1.2)}`,
]
export const truck: Shape = [
  `M3 5h11v10.5H3zM14 8.5h4l3.5 3.5v3.5H14z${disc(7, 19, 1.3)}${disc(17.5, 19, 1.3)}`,
]
export const factory: Shape = ['M3 20.5V10.5l5.5 3.2v-3.2l5.5 3.2V3.8h6.5v16.7z', 'M7 17h2M12 17h2']
export const warehouse: Shape = ['M3 20.5V9l9-5.5L21 9v11.5z', 'M7.5 20v-7.5h9V20M7.5 16.2h9']
export const stall: Shape = [
  'M4.5 4h15l1.5 5.2a2.4 2.4 0 0 1-4.5.8 2.5 2.5 0 0 1-4.5 0 2.5 2.5 0 0 1-4.5 0 2.4 2.4 0 0 1-4.5-.8zM5 12.5h14V20H5z',
  'M10 19.5v-4h4v4',
]

export const person: Shape = [`${disc(12, 7.5, 4)}M4.5 20.5a7.5 7.5 0 0 1 15 0z`]
/**
 * The second person is cut off on the left: his head begins at 15.5, while the first one's ends at
 * 9 + 3.6 = 12.6, so the two stay apart when filled.
 */
export const people: Shape = [
  `${disc(9, 8, 3.6)}M2.5 20a6.5 6.5 0 0 1 13 0zM15.5 4.5a3.6 3.6 0 0 1 0 7zM17.5 20h4a6.5 6.5 0 0 0-4.5-6.2z`,
]
export const shield: Shape = [
  'M12 3l7.5 2.8v5.7c0 4.5-3 7.8-7.5 9.5-4.5-1.7-7.5-5-7.5-9.5V5.8z',
  'M8.7 11.8l2.4 2.4 4.2-4.4',
]
/**
 * The crossbar runs from 5.5 to 18.5, the middles of the lower boxes (2.5 + 3 and 15.5 + 3), and
 * its ends go down to their tops at 16. Whoever moves a box has to move these lines too.
 */
export const tree: Shape = [
  `${box(8.5, 3, 7, 5)}${box(2.5, 16, 6, 5)}${box(15.5, 16, 6, 5)}M12 8v4M5.5 12h13M5.5 12v4M18.5 12v4`,
]
export const gear: Shape = [
  'M10.4 5.3 10.6 2.9h2.8l.2 2.4 2 .8 1.9-1.5 1.9 1.9-1.5 1.9.8 2 2.4.2v2.8l-2.4.2-.8 2 1.5 1.9-1.9 1.9-1.9-1.5-2 .8-.2 2.4h-2.8l-.2-2.4-2-.8-1.9 1.5-1.9-1.9 1.5-1.9-.8-2-2.4-.2v-2.8l2.4-.2.8-2-1.5-1.9 1.9-1.9 1.9 1.5z',
  disc(12, 12, 2.8),
]
export const wrench: Shape = [
  'M20.3 7.6 17 10.9 13.1 7l3.3-3.3a5.2 5.2 0 0 0-6.8 6.4l-6 6a2.4 2.4 0 0 0 0 3.4l.9.9a2.4 2.4 0 0 0 3.4 0l6-6a5.2 5.2 0 0 0 6.4-6.8z',
]
/**
 * The slice has its corner at 14 10 and the rest at 10.5 13.5, which leaves a gap of 3.5 both ways
 * between them.
 */
export const pie: Shape = ['M10.5 4.5a8 8 0 1 0 9 9h-9zM14 3.2a7.5 7.5 0 0 1 6.8 6.8H14z']
