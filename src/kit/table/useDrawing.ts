import { useSlots, type Slots } from 'vue'

/**
 * The screen's own drawing of cells. It is another object only when a slot has come, gone or changed, so that the rows
 * are drawn anew then, and only then.
 */
export function useDrawing() {
  const slots = useSlots()
  let drawing: Slots = {}
  return () => {
    const names = Object.keys(slots)
    const isSame =
      names.length === Object.keys(drawing).length && names.every(name => slots[name] === drawing[name])
    if (!isSame) drawing = { ...slots }
    return drawing
  }
}
