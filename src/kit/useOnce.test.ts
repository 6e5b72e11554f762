import { expect, it, vi } from 'vitest'
import { RequestError } from '@/api/client'
import { useOnce } from './useOnce'

it('saves once for a double tap, and again after a refusal', async () => {
  const { once } = useOnce()
  const save = vi.fn(async () => {})
  save.mockRejectedValueOnce(new RequestError('名称已存在'))
  await once(save)
  await Promise.all([once(save), once(save)])
  expect(save).toHaveBeenCalledTimes(2)
})
