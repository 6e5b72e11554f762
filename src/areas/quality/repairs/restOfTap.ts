/**
 * Over when the second half of a double tap has passed. What is finished makes room for another button under the
 * finger, which was not meant.
 */
export const restOfTap = () => new Promise<void>(resolve => setTimeout(resolve, 400))
