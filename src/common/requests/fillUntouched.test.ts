/*
 * Checks that a field changed after the copy was taken is kept, while an untouched one takes even
 * undefined.
 */
import { expect, it } from 'vitest'
import { fillUntouched } from './fillUntouched'

it('leaves what was chosen after the question', () => {
  const form: { storehouse?: string; client?: string; remark: string } = { client: '素野', remark: '' }
  const fill = fillUntouched(form)
  form.storehouse = '电商发货仓'
  fill({ storehouse: '成品仓', client: undefined })
  expect(form).toEqual({ storehouse: '电商发货仓', client: undefined, remark: '' })
})
