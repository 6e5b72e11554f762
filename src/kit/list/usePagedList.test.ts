import { expect, it } from 'vitest'
import { RequestError } from '@/api/client'
import type { PagedList } from '@/api/reply'
import { usePagedList } from './usePagedList'

interface Order {
  ordersSn: string
  state?: number
}

/** A list whose replies come when the test says so. */
function listOnCall() {
  const asked: {
    page: number
    answer: (sns: string, pageCount?: number, totalCount?: number) => void
    fail: (error?: Error) => void
  }[] = []
  const list = usePagedList<Order>(
    page =>
      new Promise((resolve, reject) => {
        const answer = (sns: string, pageCount = 3, totalCount = 9) => {
          const pager = { page, pageNo: page, limit: 2, pageCount, totalCount }
          const rows = [...sns].map(ordersSn => ({ ordersSn }))
          resolve({ data: { list: rows, pager } satisfies PagedList<Order> })
        }
        asked.push({ page, answer, fail: (error = new RequestError('refused')) => reject(error) })
      }),
    'ordersSn',
  )
  const settle = () => new Promise(resolve => setTimeout(resolve))
  return {
    list,
    asked,
    shown: () => list.rows.map(({ ordersSn }) => ordersSn).join(''),
    settle,
    async grow(...pages: string[]) {
      for (const sns of pages) {
        void list.loadMore()
        asked.at(-1)?.answer(sns)
        await settle()
      }
    },
  }
}

it('grows page by page until the last, and shows a row once that others have pushed down meanwhile', async () => {
  const { list, asked, shown, settle } = listOnCall()
  void list.loadMore()
  void list.loadMore()
  expect(asked).toHaveLength(1)
  asked[0]?.answer('ab', 2)
  await settle()
  void list.loadMore()
  asked[1]?.answer('bc', 2)
  await settle()
  expect(shown()).toBe('abc')
  expect(list.finished).toBe(true)
})

it('loses no row of a page that bears the number of another', async () => {
  const { list, asked, shown, settle } = listOnCall()
  void list.loadMore()
  asked[0]?.answer('aba')
  await settle()
  expect(shown()).toBe('aba')
  expect(new Set(list.rows.map(list.keyOf)).size).toBe(3)
})

it('lets no late answer overwrite a newer one', async () => {
  const { list, asked, shown, settle } = listOnCall()
  void list.loadMore()
  void list.reload()
  asked[1]?.answer('n')
  await settle()
  asked[0]?.answer('o')
  await settle()
  expect(shown()).toBe('n')
  expect(list.loading).toBe(false)
})

it('tells rows that a new search is about to replace, and begins anew if it failed', async () => {
  const { list, asked, shown, settle } = listOnCall()
  void list.loadMore()
  expect(list.stale).toBe(false)
  asked[0]?.answer('o')
  await settle()
  void list.reload()
  expect(list.stale).toBe(true)
  asked[1]?.fail()
  await settle()
  expect(list).toMatchObject({ stale: true, failed: true, loading: false })
  // They stay those of the former search, however often the new one fails.
  for (const again of [() => list.reload(true), list.refresh]) {
    void again()
    asked.at(-1)?.fail()
    await settle()
    expect(list.stale).toBe(true)
  }
  void list.loadMore()
  asked.at(-1)?.answer('n')
  await settle()
  expect(asked.at(-1)?.page).toBe(1)
  expect([shown(), list.stale]).toEqual(['n', false])
})

it('keeps its rows when a page fails, and asks for that page again', async () => {
  const { list, asked, shown, settle } = listOnCall()
  void list.loadMore()
  asked[0]?.answer('a')
  await settle()
  void list.loadMore()
  asked[1]?.fail()
  await settle()
  expect([shown(), list.failed]).toEqual(['a', true])
  void list.loadMore()
  expect(asked[2]?.page).toBe(2)
  asked[2]?.answer('b', 2)
  await settle()

  // Brought up to date, all its pages come anew where they were, also when that fails at first.
  const { beginnings } = list
  void list.refresh()
  asked[3]?.fail()
  await settle()
  void list.loadMore()
  asked[6]?.answer('d', 2)
  asked[5]?.answer('c', 2)
  await settle()
  expect(asked.slice(3).map(({ page }) => page)).toEqual([1, 2, 1, 2])
  expect([shown(), list.failed, list.beginnings]).toEqual(['cd', false, beginnings])
})

it('hides no fault behind a failed request', async () => {
  const { list, asked } = listOnCall()
  const loaded = list.loadMore()
  asked[0]?.fail(new TypeError('row is undefined'))
  await expect(loaded).rejects.toThrow('row is undefined')
  expect(list.failed).toBe(true)
})

it.each([{ list: null }, { pager: { pageCount: 1 } }, null])('takes %o for an empty list', async data => {
  const replies = [{ list: [{ ordersSn: 'a' }], pager: { pageCount: 1 } }, data]
  const list = usePagedList<Order>(async () => ({ data: replies.shift() as unknown as PagedList<Order> }))
  await list.loadMore()
  await list.reload()
  expect(list).toMatchObject({ rows: [], empty: true, failed: false })
})

it('misses no row of the next page once one is gone, with a single request and the user where he is', async () => {
  const { list, asked, shown, settle, grow } = listOnCall()
  await grow('ab', 'cd')
  const { beginnings } = list
  list.replaceRow('b', { ordersSn: 'b', state: 9 })
  list.replaceRow('a', undefined)
  asked[2]?.answer('de')
  await settle()
  expect(shown()).toBe('bcde')
  expect(list.rows[0]?.state).toBe(9)
  void list.loadMore()
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2, 3])
  expect(list.beginnings).toBe(beginnings)
})

it('misses no row of the next page once others have taken one away', async () => {
  const { list, asked, shown, settle, grow } = listOnCall()
  await grow('ab')
  void list.loadMore()
  asked[1]?.answer('de', 3, 8)
  await settle()
  asked[2]?.answer('bc', 3, 8)
  asked[3]?.answer('de', 3, 8)
  await settle()
  expect(shown()).toBe('bcde')
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2])
})

it('asks for the page of a row that was looked at, for all once it is gone, and never for more than five at a time', async () => {
  const { list, asked, shown, settle } = listOnCall()
  const pages = ['ab', 'cd', 'ef', 'gh', 'ij', 'kl']
  const answer = async () => {
    for (const { page, answer } of asked.splice(0)) answer(pages[page - 1] ?? '', 7)
    await settle()
  }
  for (const _ of pages) {
    void list.loadMore()
    await answer()
  }
  const askedFor = () => asked.map(({ page }) => page)

  void list.refresh('d')
  expect(askedFor()).toEqual([2])
  await answer()
  expect([asked.length, shown()]).toEqual([0, 'abcdefghijkl'])
  void list.loadMore()
  expect(askedFor()).toEqual([7])
  await answer()

  pages.splice(1, 5, 'ce', 'fg', 'hi', 'jk', 'l')
  void list.refresh('d')
  await answer()
  expect(askedFor()).toEqual([1, 2, 3, 4, 5])
  await answer()
  expect(askedFor()).toEqual([6, 7])
  await answer()
  expect(shown()).toBe('abcefghijkl')
})

it('keeps the place of each row when one was looked at, and its old rows when that fails', async () => {
  const { list, asked, shown, settle, grow } = listOnCall()
  await grow('ab', 'cd')
  const [old] = list.rows
  void list.refresh('a')
  asked.at(-1)?.answer('na')
  await settle()
  expect(shown()).toBe('abcd')
  expect(list.rows[0]).not.toBe(old)

  void list.refresh('c')
  asked.at(-1)?.fail()
  await settle()
  expect(list.failed).toBe(false)
  void list.loadMore()
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 3])
})
