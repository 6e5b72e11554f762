import { allOrNothing } from './company'
import { Refusal } from './serve'

/** Each record of a batch is saved or refused on its own; the reply tells how each of them fared. */
export async function saveEach<Item, Saved extends object>(items: Item[], save: (item: Item) => Saved) {
  const messages: (Partial<Saved> & { state: number; message?: string })[] = []
  for (const item of items) {
    try {
      messages.push({ ...(await allOrNothing(() => save(item))), state: 1 })
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      messages.push({ state: 0, message: error.message } as (typeof messages)[number])
    }
  }
  return { messages }
}
