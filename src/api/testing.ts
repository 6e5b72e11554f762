import { connectClient, type ClientHost } from './client'

/** Connects the client to a page that shows nothing but what the test wants to see. */
export function connectQuietly(page: Partial<ClientHost> = {}) {
  const quiet = () => {}
  connectClient({
    headers: () => ({}),
    showLoading: quiet,
    hideLoading: quiet,
    toast: quiet,
    failToast: quiet,
    alert: async () => {},
    offerUpdate: quiet,
    endLogin: quiet,
    screen: quiet,
    ...page,
  })
}
