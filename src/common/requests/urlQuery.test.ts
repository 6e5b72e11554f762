/*
 * Checks that parameters are read behind the first question mark, also after a hash, and that the
 * first value wins.
 */
import { expect, test } from 'vitest'
import { getUrlQueryParam } from './urlQuery'

test.each([
  ['https://t.example/ticket?sn=123&x=1&sn=9', '123'],
  ['https://t.example/#/ticket?sn=%E8%8F%B2+1', '菲 1'],
  ['?sn=a=b?c', 'a=b?c'],
  ['https://t.example/sn=1', undefined],
  ['', undefined],
])('the code %s holds the ticket %s', (code, sn) => {
  expect(getUrlQueryParam(code, 'sn')).toBe(sn)
})
