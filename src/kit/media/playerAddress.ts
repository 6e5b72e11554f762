import { MAKER_SITE } from '@/common/constants'

/** A parameter of the player page, which takes addresses as they are: only what would end it is written otherwise. */
const plain = (address: string) => address.replace(/[&#]/g, encodeURIComponent)

/** The maker's page that plays a video over the whole window; empty in a build without it. */
export function playerAddress(src: string, coverUrl = '', site = MAKER_SITE): string {
  if (!site) return ''
  return (
    `${site}/player/vod.html?pWidth=${window.innerWidth}px&pHeight=${window.innerHeight}px` +
    `&pSrc=${plain(src)}&pCover=${plain(coverUrl)}&autoplay=true&showFullScreen=false`
  )
}
