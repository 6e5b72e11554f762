import { render, type VNode } from 'vue'

/** Draws a part out of sight, for as long as a picture of it is taken. */
export async function drawAside<Result>(part: VNode, use: (drawn: HTMLElement | null) => Promise<Result>) {
  const box = document.createElement('div')
  box.style.cssText = 'position: fixed; top: 0; left: -999px;'
  document.body.append(box)
  render(part, box)
  try {
    // A picture that fails to load leaves its place empty.
    await Promise.all([...box.querySelectorAll('img')].map(image => image.decode().catch(() => {})))
    return await use(box.firstElementChild as HTMLElement | null)
  } finally {
    render(null, box)
    box.remove()
  }
}
