/** The first value of a parameter in an address, such as a scanned ticket code holds. */
export function getUrlQueryParam(address: string | undefined, name: string) {
  const [, query = ''] = /\?([^]*)/.exec(address ?? '') ?? []
  return new URLSearchParams(query).get(name) ?? undefined
}
