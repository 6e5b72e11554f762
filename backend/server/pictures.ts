/**
 * Draws garments and materials as SVG from nothing but their address. Each cut is a path on a 100
 * by 100 grid; `pictureUrl` writes the cut and colour into a file name and `picture` reads them
 * back, so no drawing is stored and the two must agree on the format.
 */
export const CUTS = {
  tshirt: 'M34 22l-16 9 6 15 8-3v37h36V43l8 3 6-15-16-9c-3 6-9 8-16 8s-13-2-16-8z',
  shirt: 'M36 20l-16 8-5 40 9 2 5-20v32h42V50l5 20 9-2-5-40-16-8-14 9z',
  trousers: 'M33 18h34l6 66H57l-7-44-7 44H27z',
  skirt: 'M36 20h28l16 58c-18 8-42 8-60 0z',
  dress: 'M38 16l4 16-16 50c14 6 34 6 48 0L58 32l4-16-7 6H45z',
  coat: 'M36 16l-18 8-6 48 10 2 5-24v36h20V30l3-4 3 4v56h20V50l5 24 10-2-6-48-18-8-14 8z',
  cloth: 'M16 30c11-9 22 7 34 0s23-9 34 0v42c-11 9-22-7-34 0s-23 9-34 0z',
  button:
    'M50 24a26 26 0 1 1 0 52a26 26 0 1 1 0-52zM42 38a4 4 0 1 0 0 8a4 4 0 1 0 0-8zm16 0a4 4 0 1 0 0 8a4 4 0 1 0 0-8zm-16 16a4 4 0 1 0 0 8a4 4 0 1 0 0-8zm16 0a4 4 0 1 0 0 8a4 4 0 1 0 0-8z',
} as const

export type Cut = keyof typeof CUTS

/** A drawn picture of a garment or material, in place of a photo; like a photo it has a size of its own. */
export const pictureUrl = (cut: Cut, colour: string) => `/files/drawn/${cut}-${colour.replace('#', '')}.svg`

export function picture(path: string): string | undefined {
  // Colours need six lower-case hex digits: `#1F2329` or `#fff` would give an address that finds
  // no picture.
  const [, cut, colour] = /^\/files\/drawn\/(\w+)-([0-9a-f]{6})\.svg$/.exec(path) ?? []
  if (!cut || !(cut in CUTS)) return undefined
  return `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="800" viewBox="0 0 100 100"><rect width="100" height="100" fill="#f1f3f6"/><path d="${CUTS[cut as Cut]}" fill="#${colour}" stroke="#0002" stroke-width="1.5" stroke-linejoin="round"/></svg>`
}
