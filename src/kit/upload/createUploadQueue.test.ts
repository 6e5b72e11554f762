/*
 * Drives the queue with uploads that end only when a test says so. The variable `list` stands for
 * the screen's list: the queue reads it and replaces it through `announce`, while tests also
 * reorder it and delete from it. `states` sums up each item as name, message and address.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { UploadItem } from '@/common/attachments'
import { createUploadQueue, WAITING } from './createUploadQueue'

let list: UploadItem[] = []
/** How the running uploads go on, by the name of the file. */
let running: Record<string, { finish: () => void; fail: () => void }> = {}
let takeUp = () => {}

beforeEach(() => {
  list = []
  running = {}
  takeUp = createUploadQueue({
    items: () => list,
    announce: changed => (list = changed),
    async *upload({ name }) {
      // Keeps the promise's two callbacks under the file's name, for `end` to call. A name appears
      // in `running` only once its upload has started.
      await new Promise<void>((finish, fail) => (running[name] = { finish, fail }))
      yield { url: `/${name}` }
      yield { fileId: 1 }
    },
  })
})

/**
 * A timer fires after the promise callbacks that are waiting, so the queue has gone as far as it
 * can.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

async function choose(...names: string[]) {
  list = [...list, ...names.map(name => ({ file: new File([name], name), name, ...WAITING }))]
  takeUp()
  await settled()
}

async function end(name: string, how: 'finish' | 'fail' = 'finish') {
  running[name]?.[how]()
  await settled()
}

const states = () => list.map(({ name, message, url }) => [name, message, url].filter(Boolean).join(' '))

it('uploads one file at a time, in the order chosen, and goes on after a failure', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  await choose('a', 'b')
  await choose('c')
  expect(states()).toEqual(['a 上传中...', 'b 等待上传', 'c 等待上传'])
  await end('a')
  expect(states()).toEqual(['a 上传完成 /a', 'b 上传中...', 'c 等待上传'])
  await end('b', 'fail')
  expect(states()).toEqual(['a 上传完成 /a', 'b 上传失败', 'c 上传中...'])
  await end('c')
  expect(states()).toEqual(['a 上传完成 /a', 'b 上传失败', 'c 上传完成 /c'])
})

it('gives each result to its own item while others are moved and deleted', async () => {
  await choose('a', 'b', 'c', 'd')
  // c is left out: deleted while it waits, it must never start.
  const [a = {}, b = {}, , d = {}] = list
  list = [d, b, a]
  await end('a')
  expect(states()).toEqual(['d 等待上传', 'b 上传中...', 'a 上传完成 /a'])
  // It was the wrong file, or the network holds it up: the next does not wait for its end.
  list = list.filter(({ name }) => name !== 'b')
  // The upload of b is never ended here; this call notices that its item has gone and lets d
  // start.
  takeUp()
  await settled()
  expect(states()).toEqual(['d 上传中...', 'a 上传完成 /a'])
  // Keys stand in the order of their start: d came last, though it was moved to the top.
  expect(Object.keys(running)).toEqual(['a', 'b', 'd'])
})
