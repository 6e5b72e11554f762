/*
 * Describes the dictionary of ticket parts once and builds its picker from that same description.
 */
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { ticketPartEndpoints, type WorkTicketPart } from './ticketParts.api'

export const ticketParts: Dictionary<WorkTicketPart> = {
  noun: '部位',
  right: 'workTicketPartEdit',
  calls: ticketPartEndpoints,
  texts: { choose: '选择打印部位', deleted: '删除成功！' },
}

/**
 * Made when the module loads, so importers share one component.
 */
export const TicketPartPicker = dictionaryPicker(ticketParts)
