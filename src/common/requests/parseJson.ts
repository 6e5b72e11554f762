/** What a text from the server stands for; nothing when it is empty or broken. */
export function parseJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text || 'null')
  } catch {
    return undefined
  }
}
