/** Uses an answer only while nothing has been asked since. */
export function latestOnly<Question extends unknown[], Answer>(
  ask: (...question: Question) => Promise<Answer>,
  use: (answer: Answer) => void,
) {
  let turn = 0
  return async (...question: Question) => {
    const mine = ++turn
    const answer = await ask(...question)
    if (mine === turn) use(answer)
  }
}
