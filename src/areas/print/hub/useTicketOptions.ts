/*
 * Joins the remembered template with parts and copies, which last only as long as this call's
 * refs, into one writable computed. Reading builds a fresh options object; assigning one spreads
 * it over the three refs.
 */
import { computed, ref, shallowRef } from 'vue'
import { useRemembered } from '@/kit/useRemembered'
import type { WorkTicketPart } from '../parts/ticketParts.api'
import type { TicketOptions } from '../printRequest'
import { USUAL_TEMPLATE, type TicketTemplate } from '../templates/ticketTemplates'

/** How bundle tickets are to be printed; the phone remembers the template. */
export function useTicketOptions() {
  const remembered = useRemembered<Partial<TicketTemplate>>('ED_TICKET_PRINT_TEMPLATE', USUAL_TEMPLATE)
  // Shallow: a new array must be assigned, as pushing into this one updates nothing.
  const parts = shallowRef<WorkTicketPart[]>([])
  const times = ref(1)

  return computed<TicketOptions>({
    get() {
      const { text, workTicketTemplateType, workTicketPrintType, ...own } = remembered.value
      // A remembered value with an empty or 0 field among these three is dropped whole, its
      // templateId included.
      const isWhole = text && workTicketTemplateType && workTicketPrintType
      return {
        template: isWhole ? { ...own, text, workTicketTemplateType, workTicketPrintType } : USUAL_TEMPLATE,
        parts: parts.value,
        times: times.value,
      }
    },
    set(options) {
      remembered.value = options.template
      parts.value = options.parts
      times.value = options.times
    },
  })
}
