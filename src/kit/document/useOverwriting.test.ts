import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useEmptyScreens } from '@/navigation/testing'
import { settled, tap } from '@/platform/testing'
import { draftOf, useOverwriting } from './useOverwriting'

useEmptyScreens()

it('asks before a draft is saved over that somebody else has saved, and of nothing else', async () => {
  let order = { state: 1, updateTime: 1 }
  let overwriting: ReturnType<typeof useOverwriting<{ order: typeof order }>> | undefined
  const editor = mount({
    setup() {
      overwriting = useOverwriting('调拨单', async () => ({ order }), draftOf)
      return () => null
    },
  })
  if (!overwriting) throw new Error('not mounted')
  const { opened, mayOverwrite } = overwriting

  expect(await mayOverwrite()).toBe(true)
  opened({ order })
  expect(await mayOverwrite()).toBe(true)

  // The last save was lost on its way: it is simply sent again.
  const doubt = '上次提交可能已经成功'
  expect(await mayOverwrite(doubt)).toBe(true)

  order = { state: 1, updateTime: 2 }
  // That change may be one's own.
  const inDoubt = mayOverwrite(doubt)
  await settled()
  expect(document.body.textContent).toContain(doubt)
  tap('取消')
  expect(await inDoubt).toBe(false)

  const asked = mayOverwrite()
  await settled()
  expect(document.body.textContent).toContain('调拨单已有新的修改，继续保存将会覆盖')
  tap('取消')
  expect(await asked).toBe(false)

  // Once agreed to, the same change is not asked about again, should the server refuse what was sent.
  const again = mayOverwrite()
  await settled()
  tap('继续保存')
  expect(await again).toBe(true)
  expect(await mayOverwrite()).toBe(true)

  // The server refuses it, and says why.
  order = { state: 2, updateTime: 3 }
  expect(await mayOverwrite()).toBe(true)

  // It was saved from here, and nobody knows how it looks now.
  order = { state: 1, updateTime: 4 }
  opened(undefined)
  expect(await mayOverwrite()).toBe(true)

  // Whoever leaves while that is found out counts on nothing being saved.
  editor.unmount()
  expect(await mayOverwrite()).toBe(false)
})
