export interface BackendRequest {
  method: string
  path: string
  query: URLSearchParams
  headers: Record<string, string>
  body: () => Promise<Uint8Array>
}

export interface BackendReply {
  status: number
  headers: Record<string, string>
  body: string | Uint8Array
}

/** From request to reply; nothing for an address that is not the back end's. */
export async function handle(_request: BackendRequest): Promise<BackendReply | undefined> {
  return undefined
}
