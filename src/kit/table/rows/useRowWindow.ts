import { computed, onMounted, ref, shallowRef, watch, type Ref } from 'vue'
import { RowHeights } from './RowHeights'
import { areEnough, rowsAround, type RowRange } from './rowWindow'

/** After these a table may stand elsewhere: in a page that scrolls, in a popup that slid in. */
const MOVES = ['scroll', 'transitionend']

interface Options {
  isOn(): boolean
  count(): number
  /** As good a guess as there is before anything is drawn. */
  frameHeight: number
  minRowHeight: number
  bufferScale: number
  isJoined(index: number): boolean
  onView(rows: RowRange): void
}

/**
 * Draws only the rows in view of a long table, whether the table scrolls by itself or with the page.
 * `frame` is the box around the table, `body` holds the rows drawn.
 */
export function useRowWindow(
  frame: Ref<HTMLElement | null>,
  body: Ref<HTMLElement | null>,
  options: Options,
) {
  const heights = new RowHeights(options.minRowHeight)
  const news = ref(0)
  const inView = shallowRef<RowRange>({
    first: 0,
    end: Math.ceil(options.frameHeight / options.minRowHeight),
  })
  // The first picture comes sooner without rows beyond the edge.
  const buffer = ref(0)

  const drawn = computed<RowRange>(before => {
    const count = options.count()
    if (!options.isOn()) return { first: 0, end: count }
    const atLeast = before ? before.end - before.first : 0
    const surroundings = { count, buffer: buffer.value, atLeast, isJoined: options.isJoined }
    if (before && areEnough(before, inView.value, surroundings)) return before
    return rowsAround(inView.value, surroundings)
  })
  const space = computed(() => {
    void news.value
    return {
      above: heights.between(0, drawn.value.first),
      below: heights.between(drawn.value.end, options.count()),
    }
  })

  function look() {
    const view = frame.value?.getBoundingClientRect()
    // What cannot be seen stays as it is.
    if (!options.isOn() || !options.count() || !view?.height || !body.value) return
    const top = body.value.getBoundingClientRect().top - space.value.above
    // One that scrolls by itself moves with the page as a whole.
    const isLow = view.height <= innerHeight
    const from = isLow ? view.top : Math.max(view.top, 0)
    const to = isLow ? view.bottom : Math.min(view.bottom, innerHeight)
    const first = heights.at(from - top, options.count())
    const end = heights.at(to - top, options.count()) + 1
    if (first !== inView.value.first || end !== inView.value.end) inView.value = { first, end }
    buffer.value = Math.max(buffer.value, Math.ceil((end - first) * options.bufferScale))
  }

  function measure() {
    if (!options.isOn() || !body.value?.offsetHeight) return
    const { first, end } = drawn.value
    // Before them may stand what reaches in from above.
    const rows = [...body.value.children].slice(first - end)
    const known = rows.map(row => row.getBoundingClientRect().height)
    if (heights.learn(first, known)) news.value++
  }

  function follow(isOn: boolean, _: unknown, onCleanup: (stop: () => void) => void) {
    if (!isOn || !frame.value) return
    const ignore = () => {
      for (const move of MOVES) document.removeEventListener(move, look, { capture: true })
    }
    // A page may hold a dozen tables: those out of sight would measure themselves with each step of it.
    const sight = new IntersectionObserver(entries => {
      if (!entries.at(-1)?.isIntersecting) return ignore()
      for (const move of MOVES) document.addEventListener(move, look, { capture: true, passive: true })
      look()
    })
    const size = new ResizeObserver(() => requestAnimationFrame(look))
    for (const observer of [sight, size]) observer.observe(frame.value)
    onCleanup(() => {
      for (const observer of [sight, size]) observer.disconnect()
      ignore()
    })
  }
  onMounted(() => {
    watch(options.isOn, follow, { immediate: true })
    watch(drawn, measure, { flush: 'post', immediate: true })
    watch(
      [() => inView.value.first, () => Math.min(inView.value.end, options.count())],
      ([first, end]) => {
        if (first < end) options.onView({ first, end })
      },
      { immediate: true },
    )
  })
  return { drawn, space }
}
