/*
 * Builds columns and rows of two tables for a sheet of bundle tickets: one lists the bundles
 * singly, the other sums them by colour. Both pivot the tickets by colour and size and use the
 * same size order and the same pattern of cell keys, `<size id>-bundleSn` and `<size id>-number`.
 * In the first table these hold a bundle's own values, in the second a count of bundles and a sum
 * of pieces.
 */
import { accSum } from '@/common/decimals'
import type { TableColumn } from '@/kit/table/types'
import { pivotBySize } from '../record/sizePivot'
import type { BundleTicket } from '../record/tickets'

type Row = Record<string, string | number | undefined>

/** Sizes as they are worn, whatever order the bundles were tied in. */
function sizesOf(tickets: readonly BundleTicket[]) {
  // If tickets of one size differ in `sizeShowOrder`, the last one counts.
  const place = new Map(tickets.map(({ sizeId = 0, sizeShowOrder = 0 }) => [sizeId, sizeShowOrder]))
  // Equal places fall back to the id, as does a size missing from the map, since NaN is falsy.
  // `toSorted` leaves the pivot's own array as it is.
  return pivotBySize(tickets).sizes.toSorted(
    (a, b) => Number(place.get(a.id)) - Number(place.get(b.id)) || a.id - b.id,
  )
}

/**
 * Shared by the colour column and `widthOf`, so the total fits the columns: three sizes in
 * `bundleTable` make four columns, 84 + 2 * 52 * 3 = 396.
 */
const COLOUR = 84
/** A sum of five digits fits. */
const LEAF = 52

/** Both tables stand on the sheet whole: nobody can scroll on paper. */
export const widthOf = (columns: readonly TableColumn[]) => COLOUR + 2 * LEAF * (columns.length - 1)

const colour: TableColumn = { field: 'colorsName', title: '颜色/尺码', width: COLOUR }
const pair = (title: string, left: TableColumn, right: TableColumn): TableColumn => ({
  field: `${left.field}-group`,
  title,
  align: 'center',
  children: [left, right],
})
const leaf = (field: string, title: string): TableColumn => ({ field, title, align: 'center', width: LEAF })

const bundlesOf = (tickets: readonly BundleTicket[], sizeId: number) =>
  tickets.filter(ticket => ticket.sizeId === sizeId)

/** Bundle by bundle: each size has a column for their numbers and one for their pieces. */
export function bundleTable(tickets: readonly BundleTicket[]) {
  const sizes = sizesOf(tickets)
  const rows = pivotBySize(tickets).colors.flatMap(({ name, lines }) => {
    const columns = sizes.map(({ id }) => ({ id, bundles: bundlesOf(lines, id) }))
    // The size with the most bundles sets the number of rows for a colour. With three bundles in
    // one size and one in another there are three rows, and the second size is blank in the last
    // two.
    const count = Math.max(...columns.map(({ bundles }) => bundles.length))
    return Array.from({ length: count }, (_, index): Row => {
      const cells = columns.flatMap(({ id, bundles }) => [
        [`${id}-bundleSn`, bundles[index]?.bundleSn],
        [`${id}-number`, bundles[index]?.number],
      ])
      return { colorsName: name, ...Object.fromEntries(cells) }
    })
  })
  const columns = sizes.map(({ id, name }) =>
    pair(name, leaf(`${id}-bundleSn`, '扎号'), leaf(`${id}-number`, '数量')),
  )
  return { columns: [colour, ...columns], rows }
}

/** Colour by colour: how many bundles of each size, and how many pieces. */
export function sumTable(tickets: readonly BundleTicket[]) {
  const sizes = sizesOf(tickets)
  // Used for the tickets of one colour and for all of them, so the total row is counted from the
  // tickets and not added up from the rows above it.
  const sums = (of: readonly BundleTicket[]) => {
    const cells = sizes.flatMap(({ id }) => {
      const bundles = bundlesOf(of, id)
      // A size without bundles gets no cells at all, so the sheet has a blank there and not a 0.
      return bundles.length
        ? [
            [`${id}-bundleSn`, bundles.length],
            [`${id}-number`, accSum(bundles.map(({ number }) => number))],
          ]
        : []
    })
    return {
      ...Object.fromEntries(cells),
      allBundleSnSum: of.length,
      allNumberSum: accSum(of.map(({ number }) => number)),
    } as Row
  }
  const columns = [
    ...sizes.map(({ id, name }) => pair(name, leaf(`${id}-bundleSn`, '扎数'), leaf(`${id}-number`, '数量'))),
    pair('合计', leaf('allBundleSnSum', '扎数'), leaf('allNumberSum', '数量')),
  ]
  return {
    columns: [colour, ...columns],
    rows: pivotBySize(tickets).colors.map(({ name, lines }): Row => ({ colorsName: name, ...sums(lines) })),
    sums: [{ colorsName: '合计', ...sums(tickets) }],
  }
}
