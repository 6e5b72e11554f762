import { Collection } from '../collection'
import { now, userId } from '../company'

export interface LogEntry {
  id: number
  /** As in the client's table of operation types. */
  type: number
  /** Holds the numbers by which people search. */
  contentText: string
  /** What the entry is about, for lists of one ticket. */
  tag?: string
  handlerId: number
  businessTime: number
}

export const log = new Collection<LogEntry>('日志')

export function writeLog(type: number, contentText: string, tag?: string) {
  log.insert({ type, contentText, tag, handlerId: userId(), businessTime: now() })
}
