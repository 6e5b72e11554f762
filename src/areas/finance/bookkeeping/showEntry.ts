import { goBack, navigate } from '@/navigation/router'

/** What was booked takes the place of the screen that has booked it. */
export const showEntry = (businessSn?: string) =>
  businessSn ? navigate('KeepAccounts', { query: { businessSn }, replace: true }) : goBack()
