import { withoutNulls } from './withoutNulls'

/** What a text from the server stands for, without nulls like its replies; nothing when it is empty or broken. */
export function parseJson(text: string | undefined): unknown {
  try {
    return withoutNulls(JSON.parse(text || 'null'))
  } catch {
    return undefined
  }
}
