import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, vi } from 'vitest'
import { defineComponent, h, KeepAlive, ref, type Component } from 'vue'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'

/** Answers business calls with data by operation; a call without an answer waits for ever. */
export function useServer() {
  let answers: Record<string, unknown> = {}
  let sent: { operation: string; data: unknown }[] = []
  beforeEach(() => {
    answers = {}
    sent = []
    connectQuietly()
    vi.spyOn(http, 'request').mockImplementation(async ({ url = '', data, params }) => {
      const operation = url.replace(/^\/api\/admin\/|\.ac$/g, '')
      sent.push({ operation, data: data ?? params })
      if (!(operation in answers)) return new Promise(() => {})
      return { headers: {}, data: { status: 200, data: answers[operation] } }
    })
  })
  afterEach(() => void vi.restoreAllMocks())

  return {
    answer: (more: Record<string, unknown>) => void Object.assign(answers, more),
    sentTo: (operation: string) => sent.filter(call => call.operation === operation).map(({ data }) => data),
  }
}

/** Shows a screen as the tabs do: it stays alive while it is hidden. */
export function showKeptAlive(screen: Component) {
  const shown = ref(true)
  const wrapper = mount(
    defineComponent(() => () => h(KeepAlive, null, { default: () => (shown.value ? h(screen) : null) })),
    { attachTo: document.body },
  )
  return Object.assign(wrapper, { show: (value: boolean) => void (shown.value = value) })
}
