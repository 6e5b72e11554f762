import type { Entry } from '@/kit/dictionary/dictionary'
import { dictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'

/** A part of a garment that a bundle ticket can name. */
export type WorkTicketPart = Entry

export const ticketPartEndpoints = dictionaryEndpoints<WorkTicketPart>('basic/workTicketPart')
