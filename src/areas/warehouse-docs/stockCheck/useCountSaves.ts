import { shallowReactive } from 'vue'
import { RequestError } from '@/api/client'
import type { CountedLine } from './checkKind'
import { withLines } from './countedLines'

/**
 * Saves lines while the user goes on counting: one request after another, so that none overtakes a newer one. What
 * could not be saved waits to be sent again.
 */
export function useCountSaves(request: (lines: CountedLine[]) => Promise<unknown>) {
  const waiting = new Map<number, CountedLine>()
  /** Ids of SKUs. */
  const failed = shallowReactive(new Set<number>())
  let queue: Promise<unknown> = Promise.resolve()

  const isNewest = (line: CountedLine) => waiting.get(line.skuId) === line

  function forget(lines: readonly CountedLine[] = [...waiting.values()]) {
    for (const { skuId } of lines) {
      waiting.delete(skuId)
      failed.delete(skuId)
    }
  }

  async function send(skuIds: number[]) {
    const lines = skuIds.flatMap(id => waiting.get(id) ?? [])
    if (!lines.length) return
    try {
      await request(lines)
      forget(lines.filter(isNewest))
    } catch (error) {
      for (const line of lines) if (isNewest(line)) failed.add(line.skuId)
      if (!(error instanceof RequestError)) throw error
    }
  }

  function save(lines: readonly CountedLine[]) {
    for (const line of lines) {
      waiting.set(line.skuId, line)
      failed.delete(line.skuId)
    }
    const sendThese = () => send(lines.map(({ skuId }) => skuId))
    queue = queue.then(sendThese, sendThese)
  }

  return {
    save,
    failed,
    /** Of all that the server may not have yet. */
    skuIds: (): ReadonlySet<number> => new Set(waiting.keys()),
    /** No request is under way. */
    idle: () => queue,
    /** Sends again what has failed; whether everything is saved now. */
    async complete() {
      await queue
      for (const lines of withLines(new Map(), [...waiting.values()]).values()) save(lines)
      await queue
      return waiting.size === 0
    },
    forget,
  }
}
