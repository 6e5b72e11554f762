import { onBeforeUnmount, onMounted, type Ref } from 'vue'

/**
 * Fixed rows come to rest one after the other, not on top of each other: each learns how much room those nearer to
 * the edge take. Only cells can be fixed in old web views, so no common parent does this for them.
 */
export function useStackedRows(header: Ref<HTMLElement | null>, footer: Ref<HTMLElement | null>) {
  function stack(rows: Element[]) {
    if (rows.length < 2) return
    let room = 0
    for (const row of rows) {
      if (row instanceof HTMLElement) row.style.setProperty('--zd-grid-room', `${room}px`)
      room += row.getBoundingClientRect().height
    }
  }
  const observer = new ResizeObserver(() => {
    stack([...(header.value?.children ?? [])])
    stack([...(footer.value?.children ?? [])].reverse())
  })
  onMounted(() => {
    for (const section of [header.value, footer.value]) if (section) observer.observe(section)
  })
  onBeforeUnmount(() => observer.disconnect())
}
