import { inject, provide, ref, type InjectionKey, type Ref } from 'vue'

const SENDING: InjectionKey<Readonly<Ref<boolean>>> = Symbol('sending')

/** Tells the page of a document while a step of it is on its way, and until what follows is shown. */
export function useSending() {
  const isSending = ref(false)
  provide(SENDING, isSending)
  return async <Result>(work: () => Promise<Result>) => {
    isSending.value = true
    try {
      return await work()
    } finally {
      isSending.value = false
    }
  }
}

/** For the page: what was typed by then would be no part of what is saved, and gone with the answer. */
export const useIsSending = () => inject(SENDING, undefined)
