import { onBeforeUnmount, onMounted, type Ref } from 'vue'

type Section = Ref<HTMLElement | null>

/**
 * Fixed rows come to rest one after the other, not on top of each other: each learns how much room those nearer to
 * the edge take. Only cells can be fixed in old web views, so no common parent does this for them. Cells that span
 * rows learn where the header ends.
 */
export function useStackedRows(header: Section, body: Section, footer: Section, hasSpans: () => boolean) {
  function stack(rows: HTMLElement[]) {
    if (rows.length < 2) return
    let room = 0
    for (const row of rows) {
      row.style.setProperty('--zd-grid-room', `${room}px`)
      room += row.offsetHeight
    }
  }
  const rowsOf = (section: Section) => [...(section.value?.querySelectorAll('tr') ?? [])]

  const observer = new ResizeObserver(() => {
    stack(rowsOf(header))
    stack(rowsOf(footer).reverse())
    if (hasSpans()) body.value?.style.setProperty('--zd-grid-head', `${header.value?.offsetHeight}px`)
  })
  onMounted(() => {
    for (const section of [header.value, footer.value]) if (section) observer.observe(section)
  })
  onBeforeUnmount(() => observer.disconnect())
}
