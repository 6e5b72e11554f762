import { computed, type Ref } from 'vue'

/** What a picker field holds: a list when several may be chosen, else one row or nothing. */
export type Choice<Row, Multiple> = Multiple extends true ? Row[] : Row | undefined

/** The choice of a picker field as the list that its picker works with. */
export function useChoice<Row, Multiple>(choice: Ref<Choice<Row, Multiple>>, isMultiple: () => unknown) {
  return {
    rows: computed(() => [choice.value ?? []].flat() as Row[]),
    choose(rows: readonly Row[]) {
      choice.value = (isMultiple() ? [...rows] : rows[0]) as Choice<Row, Multiple>
    },
  }
}
