/** Uses an answer only while nothing has been asked since. */
export function latestOnly<Answer>(ask: () => Promise<Answer>, use: (answer: Answer) => void) {
  let turn = 0
  return async () => {
    const mine = ++turn
    const answer = await ask()
    if (mine === turn) use(answer)
  }
}
