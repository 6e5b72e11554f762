import { pause } from '@/common/pause'

/**
 * Over when the second half of a double tap has passed. What the first has brought may be another button under the
 * finger, or a word to read before the next tap.
 */
export const restOfTap = () => pause(400)
