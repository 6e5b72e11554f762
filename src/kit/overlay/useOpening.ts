import { reactive, ref, shallowRef } from 'vue'

export interface Opening<Given> {
  readonly given: Given
  readonly shown: boolean
  open(...given: undefined extends Given ? [given?: Given] : [given: Given]): void
  close(): void
}

/**
 * A screen that opens over this one, and what it is opened for, such as the id of a record:
 * `const editor = useOpening<number>()`, `@click="editor.open(row.id)"`, `<ScreenPopup :opening="editor">`.
 */
export function useOpening<Given = void>(): Opening<Given> {
  const shown = ref(false)
  const given = shallowRef<Given>()
  const opening = reactive({
    shown,
    given,
    open(what?: Given) {
      // An answer that comes late must not turn what the user has before him into something else.
      if (shown.value) return
      given.value = what
      shown.value = true
    },
    close: () => void (shown.value = false),
  })
  return opening as Opening<Given>
}
