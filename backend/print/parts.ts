/*
 * Turns a fixed list of garment part names into a dictionary and serves it under the ticket part
 * endpoints.
 */
import { ticketPartEndpoints, type WorkTicketPart } from '@/areas/print/parts/ticketParts.api'
import { Dictionary, serveDictionary } from '../dictionaries/Dictionary'

/**
 * The position sets both id and showOrder: 袖子, the third, gets 3 and 30, so a name put in between
 * renumbers those after it.
 */
const names = ['前片', '后片', '袖子', '领子', '袖口', '下摆', '袋布', '袋盖', '门襟', '腰头', '帽子', '里布']

export const ticketParts = new Dictionary<WorkTicketPart>(
  '部位',
  names.map((name, index) => ({ id: index + 1, name, remark: '', showOrder: 10 * (index + 1) })),
)

serveDictionary(ticketPartEndpoints, ticketParts, 'workTicketPartEdit')
