import { expect, it, vi } from 'vitest'
import { latestPage } from '@/kit/page/latestPage'
import { spareTheNext, spareTheUnseen } from './doubleTaps'

/** Its listeners go with it. */
function newPage(html: string) {
  const page = document.createElement('main')
  page.innerHTML = html
  document.body.append(page)
  return page
}
const pause = () => new Promise(resolve => setTimeout(resolve, 410))

it('removes one line with a double tap, whatever slides under the finger, and another with the next tap', async () => {
  const page = newPage(
    '<table><tr><td id="cell"><button aria-label="删除"></button></td><td id="name"></td></tr></table>',
  )
  spareTheNext(page)
  const act = vi.fn()
  page.querySelector('table')?.addEventListener('click', act)
  const tap = (place: string, clientY = 0) =>
    page.querySelector(place)?.dispatchEvent(new MouseEvent('click', { bubbles: true, clientY }))
  tap('button')
  tap('#cell')
  tap('#name')
  expect(act).toHaveBeenCalledTimes(1)
  tap('#name', 44)
  expect(act).toHaveBeenCalledTimes(2)
  await pause()
  tap('button', 44)
  expect(act).toHaveBeenCalledTimes(3)
})

/** Whether it does anything. */
function touch(place: Element | null | undefined, clientY: number) {
  const event = new Event('touchend', { bubbles: true, cancelable: true })
  return place?.dispatchEvent(Object.assign(event, { changedTouches: [{ clientX: 100, clientY }] }))
}

it('neither chooses in a list that opens under a double tap, nor acts on a page that has just come', async () => {
  spareTheUnseen(newPage('<p>供应商</p><div class="van-popup"><p>恒达辅料</p></div>'))
  const [field, row] = document.querySelectorAll('p')
  expect([touch(field, 300), touch(row, 305), touch(row, 400)]).toEqual([true, false, true])
  await pause()
  expect([touch(field, 300), touch(field, 300)]).toEqual([true, true])
  await pause()
  latestPage.shownAt = performance.now()
  expect(touch(field, 300)).toBe(false)
  await pause()
  expect([touch(field, 300), touch(field, 300)]).toEqual([true, true])
  await pause()
  expect(touch(row, 300)).toBe(true)
})

it('answers only the first of two questions that follow each other in the same box', async () => {
  const page = newPage('<div class="van-popup"><p class="van-dialog__message">提交盘点？</p></div>')
  spareTheUnseen(page)
  const box = page.querySelector('.van-popup')
  const answer = () => touch(box, 600)
  expect(answer()).toBe(true)
  box?.querySelector('p')?.replaceChildren('可能已经成功，再次提交？')
  expect(answer()).toBe(false)
  await pause()
  expect(answer()).toBe(true)
})
