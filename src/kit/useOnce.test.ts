/*
 * Checks that work is not started twice, and when a repeated change needs the user's consent.
 */
import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { settled, tap } from '@/platform/testing'
import { useOnce } from './useOnce'

it('saves once for a double tap, and again after a refusal', async () => {
  const { once } = useOnce()
  const save = vi.fn(async () => {})
  save.mockRejectedValueOnce(new RequestError('名称已存在'))
  await once(save)
  // The second call finds `busy` set and returns, so with the refused try there are two saves.
  await Promise.all([once(save), once(save)])
  expect(save).toHaveBeenCalledTimes(2)
})

it('stays in doubt about a change whose answer was lost until another answer has come', async () => {
  const { once, send } = useOnce()
  const save = vi.fn(async () => {})
  save.mockRejectedValueOnce(new RequestError('网络异常', undefined, true))
  // The second one does not leave the phone.
  save.mockRejectedValueOnce(new RequestError('网络异常'))
  await once(() => send(save))
  // The offline try fails without clearing the doubt, so the online one is asked about too.
  for (const _ of ['offline', 'online']) {
    const again = once(() => send(save))
    await settled()
    tap('再次提交')
    await again
  }
  expect(save).toHaveBeenCalledTimes(3)
})
