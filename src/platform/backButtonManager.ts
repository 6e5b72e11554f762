/** Closes what it belongs to, or answers true: that stays open for now, as while it asks. */
type BackHandler = () => unknown

export interface BackHandlerNode {
  readonly handler: BackHandler
}

/** What is open and closes on the back key, oldest first. */
let open: BackHandlerNode[] = []

function take(node: BackHandlerNode | undefined) {
  open = open.filter(other => other !== node)
}

export const backButtonManager = {
  addHandler(handler: BackHandler): BackHandlerNode {
    if (typeof handler !== 'function') throw new TypeError('handler must be a function')
    const node = { handler }
    open.push(node)
    return node
  },

  /** Closes the newest; nothing when none is open. */
  popHandler(): BackHandlerNode | undefined {
    const node = open.at(-1)
    if (node?.handler() !== true) take(node)
    return node
  },

  close(node: BackHandlerNode | undefined) {
    take(node)
    node?.handler()
  },

  removeHandler(node: BackHandlerNode | undefined) {
    take(node)
  },
}
