import { shallowRef, watch } from 'vue'
import type { ApiResponse } from '@/api/reply'
import { latestOnly } from '@/common/requests/latestOnly'

/** What the server says about the SKUs of a document, by their ids; it follows the question, if there is one. */
export function useSkuFigures<Figures extends { materialSkuId: number }, Question extends object>(
  question: () => Question | undefined,
  ask: (question: Question) => Promise<ApiResponse<Figures[]>>,
) {
  const figures = shallowRef<ReadonlyMap<number, Figures>>(new Map())
  /** Whether the last question was answered, be it with nothing. */
  let isAnswered = false
  const load = latestOnly(
    async (asked?: Question) => (asked ? (await ask(asked)).data : []),
    found => {
      figures.value = new Map(found.map(row => [row.materialSkuId, row]))
      isAnswered = true
    },
  )
  let loading = Promise.resolve()
  /** Until nothing newer is under way: an answer that has been overtaken is not used. */
  async function settled() {
    for (let last; last !== loading;) await (last = loading)
  }
  /** Whoever waits goes on after a failure too, which has been told; what was known stays. */
  function refresh() {
    isAnswered = false
    loading = load(question()).catch(() => {})
    return settled()
  }
  // Another warehouse has other things, also should its answer be late or lost.
  watch(
    () => JSON.stringify({ ...question(), materialSkuIds: undefined }),
    () => (figures.value = new Map()),
    { flush: 'sync' },
  )
  watch(() => JSON.stringify(question()), refresh, { immediate: true, flush: 'sync' })
  return { figures, refresh, settled, isKnown: () => isAnswered }
}
