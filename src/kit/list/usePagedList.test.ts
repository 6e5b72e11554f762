import { expect, it } from 'vitest'
import type { PagedList } from '@/api/reply'
import { usePagedList } from './usePagedList'

type Answer = (rows: string[], pageCount?: number) => void

/** A list whose replies come when the test says so. */
function listOnCall() {
  const asked: { page: number; answer: Answer; fail: () => void }[] = []
  const list = usePagedList<string>(
    page =>
      new Promise((resolve, reject) => {
        const answer: Answer = (rows, pageCount = 3) => {
          const pager = { page, pageNo: page, limit: 2, pageCount, totalCount: 9 }
          resolve({ data: { list: rows, pager } satisfies PagedList<string> })
        }
        asked.push({ page, answer, fail: () => reject(new Error('refused')) })
      }),
  )
  const settle = () => new Promise(resolve => setTimeout(resolve))
  return { list, asked, settle }
}

it('grows page by page until the last', async () => {
  const { list, asked, settle } = listOnCall()
  void list.loadMore()
  void list.loadMore()
  expect(asked).toHaveLength(1)
  asked[0]?.answer(['a', 'b'], 2)
  await settle()
  void list.loadMore()
  asked[1]?.answer(['c'], 2)
  await settle()
  expect(list.rows).toEqual(['a', 'b', 'c'])
  expect(list.finished).toBe(true)
})

it('lets no late answer overwrite a newer one', async () => {
  const { list, asked, settle } = listOnCall()
  void list.loadMore()
  void list.reload()
  asked[1]?.answer(['new'])
  await settle()
  asked[0]?.answer(['old'])
  await settle()
  expect(list.rows).toEqual(['new'])
  expect(list.loading).toBe(false)
})

it('tells rows that a new search is about to replace', async () => {
  const { list, asked, settle } = listOnCall()
  void list.loadMore()
  expect(list.stale).toBe(false)
  asked[0]?.answer(['old'])
  await settle()
  void list.reload()
  expect(list.stale).toBe(true)
  asked[1]?.answer(['new'])
  await settle()
  expect(list.stale).toBe(false)
})

it('keeps its rows when a page fails, and asks for that page again', async () => {
  const { list, asked, settle } = listOnCall()
  void list.loadMore()
  asked[0]?.answer(['a'])
  await settle()
  void list.loadMore()
  asked[1]?.fail()
  await settle()
  expect(list).toMatchObject({ rows: ['a'], failed: true, loading: false })
  void list.loadMore()
  expect(asked[2]?.page).toBe(2)
})

it('replaces or removes one row', async () => {
  const { list, asked, settle } = listOnCall()
  void list.loadMore()
  asked[0]?.answer(['a', 'b', 'c'])
  await settle()
  list.replaceRow(row => row === 'b', 'B')
  list.replaceRow(row => row === 'a', undefined)
  expect(list.rows).toEqual(['B', 'c'])
})

it('misses no row of the next page once one is gone, and leaves the user where he is', async () => {
  const { list, asked, settle } = listOnCall()
  for (const rows of [
    ['a', 'b'],
    ['c', 'd'],
  ]) {
    void list.loadMore()
    asked.at(-1)?.answer(rows)
    await settle()
  }
  const { beginnings } = list
  list.replaceRow(row => row === 'a', undefined)
  asked[2]?.answer(['b', 'c'])
  asked[3]?.answer(['d', 'e'])
  await settle()
  expect(list.rows).toEqual(['b', 'c', 'd', 'e'])
  void list.loadMore()
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 3])
  expect(list.beginnings).toBe(beginnings)
})
