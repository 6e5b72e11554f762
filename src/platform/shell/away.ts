/** A native screen takes a moment to open, and until then taps still reach the page. */
const OPENING = 2000

let current: object | undefined

/** The user is led away from the page, to the camera or to another app. */
export interface Visit {
  /** It has answered. */
  end(): void
  /** Resolves with the tap that shows the user to be back, before that tap does anything. */
  back: Promise<void>
}

/** Nothing while he is away already: a second tap would open the same again. */
export function leavePage(): Visit | undefined {
  if (current) return undefined
  const visit = {}
  current = visit
  const end = () => {
    if (current === visit) current = undefined
  }
  const back = new Promise<void>(resolve => {
    const isBack = () => {
      end()
      resolve()
    }
    setTimeout(() => addEventListener('click', isBack, { capture: true, once: true }), OPENING)
  })
  return { end, back }
}
