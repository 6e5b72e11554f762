import { shallowReactive } from 'vue'
import { RequestError } from '@/api/client'
import { byMaterial } from '../records/storedLine'
import type { StockCheckLine } from './stockChecks.api'

/**
 * Saves lines while the user goes on counting: one request after another, so that none overtakes a newer one. What
 * could not be saved waits to be sent again.
 */
export function useCountSaves(request: (lines: StockCheckLine[]) => Promise<unknown>) {
  const waiting = new Map<number, StockCheckLine>()
  /** Ids of SKUs. */
  const failed = shallowReactive(new Set<number>())
  let queue: Promise<unknown> = Promise.resolve()

  const isNewest = (line: StockCheckLine) => waiting.get(line.materialSkuId) === line

  function forget(lines: readonly StockCheckLine[]) {
    for (const { materialSkuId } of lines) {
      waiting.delete(materialSkuId)
      failed.delete(materialSkuId)
    }
  }

  async function send(skuIds: number[]) {
    const lines = skuIds.flatMap(id => waiting.get(id) ?? [])
    if (!lines.length) return
    try {
      await request(lines)
      forget(lines.filter(isNewest))
    } catch (error) {
      for (const line of lines) if (isNewest(line)) failed.add(line.materialSkuId)
      if (!(error instanceof RequestError)) throw error
    }
  }

  function save(lines: readonly StockCheckLine[]) {
    for (const line of lines) {
      waiting.set(line.materialSkuId, line)
      failed.delete(line.materialSkuId)
    }
    const sendThese = () => send(lines.map(({ materialSkuId }) => materialSkuId))
    queue = queue.then(sendThese, sendThese)
  }

  return {
    save,
    failed,
    /** No request is under way. */
    idle: () => queue,
    /** Sends again what has failed; whether everything is saved now. */
    async complete() {
      await queue
      for (const { lines } of byMaterial([...waiting.values()])) save(lines)
      await queue
      return waiting.size === 0
    },
    forget,
  }
}
