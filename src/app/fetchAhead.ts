/** Old web views cannot tell when they are idle. */
const idle = () =>
  new Promise(resolve => {
    if ('requestIdleCallback' in window) requestIdleCallback(resolve)
    else setTimeout(resolve, 200)
  })

/**
 * Brings the code of all screens to the phone, one file at a time while nothing else is to be done, so that a first
 * visit need not wait for the network. It is fetched and not imported: an import that fails cannot be tried again.
 */
export async function fetchScreensAhead() {
  if (import.meta.env.DEV) return
  const base = import.meta.env.BASE_URL
  try {
    const files: string[] = await (await fetch(`${base}screens.json`)).json()
    for (const file of files) {
      await idle()
      await (await fetch(base + file)).text()
    }
  } catch {
    // Without network the rest comes when it is needed.
  }
}
