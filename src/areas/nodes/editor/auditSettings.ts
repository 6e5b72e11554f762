import { PERSON_TYPE, type NodeLeader, type NodePerson } from '../record/workProcessNode'

/** The ways of reporting, in the order of their digits. */
export const AUDIT_CHANNELS = ['扫菲计件', '小程序', 'app']

/** Which channels a text names; it has lost its leading zeros. */
export const channelsIn = (binary = '') =>
  AUDIT_CHANNELS.filter((_, index) => binary.padStart(AUDIT_CHANNELS.length, '0')[index] === '1')

export const channelText = (channels: readonly string[]) =>
  AUDIT_CHANNELS.map(channel => (channels.includes(channel) ? '1' : '0'))
    .join('')
    .replace(/^0+/, '')

export const peopleOf = (people: readonly NodePerson[], wanted: number): NodeLeader[] =>
  people.flatMap(({ type, leaderId, leaderName }) =>
    type === wanted && leaderId !== undefined ? { leaderId, leaderName } : [],
  )

export const staffEntries = (staff: readonly NodeLeader[]): NodePerson[] =>
  staff.map(person => ({ type: PERSON_TYPE.STAFF, ...person }))
