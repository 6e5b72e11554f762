import { expect, it, vi } from 'vitest'
import { spareTheNext } from './doubleTaps'

it('removes one line with a double tap, and another with the next tap', async () => {
  spareTheNext()
  document.body.innerHTML = '<table><tr><td id="cell"><button aria-label="删除"></button></td></tr></table>'
  const remove = vi.fn()
  document.querySelector('table')?.addEventListener('click', remove)
  const tap = (place: string) => document.querySelector<HTMLElement>(place)?.click()
  tap('button')
  tap('#cell')
  expect(remove).toHaveBeenCalledTimes(1)
  await new Promise(resolve => setTimeout(resolve, 510))
  tap('button')
  expect(remove).toHaveBeenCalledTimes(2)
})
