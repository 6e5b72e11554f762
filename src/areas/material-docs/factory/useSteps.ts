import { computed, reactive } from 'vue'
import { useRemembered } from '@/kit/useRemembered'
import type { FactorySteps } from './factoryOrders.api'

interface Step {
  /** The field, and the key under which the phone remembers the choice. */
  name: keyof FactorySteps
  label: string
  help?: string
}

/** What happens at once when an order is submitted: each step only with the one before it. */
export function useSteps(steps: readonly Step[]) {
  const choices = steps.map(({ name }) => useRemembered<number>(name, 0))
  /** Another screen may have switched off the one before. */
  const isOffered = (place: number) => choices.slice(0, place).every(choice => choice.value)

  const rows = steps.map((step, place) => {
    const value = computed({
      get: () => (isOffered(place) ? (choices[place]?.value ?? 0) : 0),
      set(chosen) {
        for (const [index, choice] of choices.entries())
          if (index === place) choice.value = chosen
          else if (index > place && !chosen) choice.value = 0
      },
    })
    return reactive({ ...step, value, isOffered: computed(() => isOffered(place)) })
  })

  function taken() {
    const steps: FactorySteps = { isOut: 0 }
    for (const { name, value } of rows) steps[name] = value
    return steps
  }

  return { rows, taken }
}

export type Steps = ReturnType<typeof useSteps>
