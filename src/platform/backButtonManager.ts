export interface BackHandlerNode {
  readonly handler: () => void
}

/** What is open and closes on the back key, oldest first. */
let open: BackHandlerNode[] = []

function take(node: BackHandlerNode | undefined) {
  open = open.filter(other => other !== node)
}

export const backButtonManager = {
  addHandler(handler: () => void): BackHandlerNode {
    if (typeof handler !== 'function') throw new TypeError('handler must be a function')
    const node = { handler }
    open.push(node)
    return node
  },

  /** Closes the newest; nothing when none is open. */
  popHandler(): BackHandlerNode | undefined {
    const node = open.pop()
    node?.handler()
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
