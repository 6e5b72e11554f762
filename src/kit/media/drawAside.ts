import { render, type VNode } from 'vue'
import { fetchForDrawing } from '@/platform/share/captureElement'
import { within } from '@/platform/shell/within'

/** A picture that is not to be had, or not soon, is left out with its place. */
async function prepare(image: HTMLImageElement) {
  try {
    await within(5000, fetchForDrawing(image.src))
    await image.decode()
  } catch {
    image.remove()
  }
}

/** Draws a part out of sight, for as long as a picture of it is taken. */
export async function drawAside<Result>(part: VNode, use: (drawn: HTMLElement | null) => Promise<Result>) {
  const box = document.createElement('div')
  box.style.cssText = 'position: fixed; top: 0; left: -999px;'
  document.body.append(box)
  render(part, box)
  try {
    await Promise.all([...box.querySelectorAll('img')].map(prepare))
    return await use(box.firstElementChild as HTMLElement | null)
  } finally {
    render(null, box)
    box.remove()
  }
}
