/** Takes links from push messages, shares and the mini program; what checks them is loaded with the first one. */
export async function enterRoute(link: string) {
  const { enterDeepLink } = await import('./deepLinks')
  await enterDeepLink(link)
}
