import type { Directive } from 'vue'

const designedSizes = new WeakMap<HTMLElement, number>()

function scale(element: HTMLElement, { value: ratio }: { value: number }) {
  // Most users keep the designed sizes: measuring those would only cost time.
  if (!ratio || (ratio === 1 && !designedSizes.has(element))) return
  const size = designedSizes.get(element) ?? parseFloat(getComputedStyle(element).fontSize)
  if (!size) return
  designedSizes.set(element, size)
  element.style.fontSize = `${size * ratio}px`
}

/** Draws a text that many times larger than designed. */
export const vFont: Directive<HTMLElement, number> = { mounted: scale, updated: scale }
