/*
 * Plays two users who choose the same inspection, lets one submit, and checks that the other's
 * form reports the change once and keeps its entered lines.
 */
import { useBackend } from '#backend/testing'
import { expect, it } from 'vitest'
import { ORDER_TYPE } from './repair'
import { submitRepair } from './repairs.api'
import { useRepairForm } from './useRepairForm'

useBackend('repairAdd')

it('tells whoever gives out defects that a colleague has just given out', async () => {
  const inspection = { businessItem: ORDER_TYPE.GOODS_INSPECT, businessSn: 'ZJ260303', businessId: 3 }
  const [own, colleague] = [useRepairForm(), useRepairForm()]
  await Promise.all([own.choose(inspection), colleague.choose(inspection)])
  expect(await own.isGivenOut()).toBe(false)

  await submitRepair({ body: colleague.body() })
  expect(await own.isGivenOut()).toBe(true)
  // Once he has seen it, it is for him to say.
  expect(await own.isGivenOut()).toBe(false)
  // The check reloads with load(true), which renews the skus but leaves the lines and their
  // numbers alone.
  expect(own.lines.value.some(({ number }) => number)).toBe(true)
})
