/*
 * Opens the same route twice with another screen between, then goes back step by step, to check
 * that an opening belongs to its place in the history and not to the route.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { goBack, navigate, router } from '@/navigation/router'
import { useEmptyScreens } from '@/navigation/testing'
import { useEachOpening } from './useEachOpening'

useEmptyScreens()

it('gives back the document that was left, though another was opened meanwhile', async () => {
  const openPlan = (ordersSn: string) => navigate('AddPlanOrder', { query: { ordersSn } })
  const inputs = () => router.currentRoute.value.query
  await openPlan('JH1')
  let opening: ReturnType<typeof useEachOpening<ReturnType<typeof inputs>>> | undefined
  const Editor = defineComponent(() => {
    opening = useEachOpening('AddPlanOrder', inputs)
    return () => null
  })
  mount(Editor)
  const first = opening?.value

  await navigate('RequestOrderList')
  await openPlan('JH2')
  // Turns count from 0, so the second document is turn 1.
  expect(opening?.value).toMatchObject({ turn: 1, given: { ordersSn: 'JH2' } })

  for (const screen of ['RequestOrderList', 'AddPlanOrder']) {
    goBack()
    await vi.waitUntil(() => router.currentRoute.value.name === screen)
  }
  // The very same object, with turn 0 and JH1: an editor keyed by the turn is found again and not
  // built anew.
  expect(opening?.value).toBe(first)
})
