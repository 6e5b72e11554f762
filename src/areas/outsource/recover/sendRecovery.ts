import { RequestError } from '@/api/client'
import type { ApiResponse } from '@/api/reply'
import { askExcess, type SubmittedLine } from '@/areas/nodes'

/**
 * Sends pieces that came back, and once more if they are too many and the user wants that. What is not sent in the end
 * leaves the form as it is.
 */
export async function sendRecovery(
  send: (continueReport: boolean) => Promise<ApiResponse>,
  lines: readonly SubmittedLine[],
) {
  let reply = await send(false)
  while (reply.status !== 200) {
    if (!(await askExcess(reply, lines))) throw new RequestError(reply.message ?? '', reply)
    reply = await send(true)
  }
  return reply
}
