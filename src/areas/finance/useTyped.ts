import type { Ref } from 'vue'

/**
 * Asks before a form is lost that takes time to fill in anew. Supplier and account do not count: they stand there
 * from the start, or come by themselves.
 */
export function useTyped(form: object, files: Ref<readonly unknown[]>) {
  const typed = () =>
    JSON.stringify([{ ...form, supplier: undefined, account: undefined }, files.value.length])
  let loaded = typed()
  return {
    begin: () => void (loaded = typed()),
    question: () => (typed() === loaded ? undefined : '是否离开？'),
  }
}
