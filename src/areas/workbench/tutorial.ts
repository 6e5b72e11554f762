/*
 * Opens the tutorial in the address that the build settings may replace.
 */
import { MAKER_SITE } from '@/common/constants'
import { openLink } from '@/platform/openLink'

const address = import.meta.env.VITE_TUTORIAL_PAGE ?? `${MAKER_SITE}/mms/front/help/`

export function openTutorial() {
  openLink(address, true)
}
