/** How filters call records of either state. */
const EITHER = 2

/** By which filters tell enabled records from disabled ones. */
export const ENABLED_STATES = [
  { value: EITHER, text: '全部' },
  { value: 1, text: '启用' },
  { value: 0, text: '禁用' },
]

export const eitherState = (): { state: number } => ({ state: EITHER })

/** As a condition of a request; nothing for either state. */
export const chosenState = ({ state }: { state: number }) => (state === EITHER ? undefined : state)
