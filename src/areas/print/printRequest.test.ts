/*
 * Checks the steps around a print call that need no server: the body built from an order, the
 * service chosen for a type, and the decoding of a returned page.
 */
import { expect, it } from 'vitest'
import type { PrintHubOrder } from '@/common/printTypes'
import { printedPage } from './printedPage'
import { printRequest, type CloudPrintOrder } from './printRequest'
import { serviceOf } from './printing.api'
import { USUAL_TEMPLATE } from './templates/ticketTemplates'

/**
 * Layout 5 differs from the fallback 1, which proves that the template's value arrives.
 */
const ticket = {
  template: { ...USUAL_TEMPLATE, workTicketPrintType: 5 },
  parts: [{ id: 3, name: '袖子' }],
  times: 2,
}

// Every order gets the ticket options, but only ED_TICKET may use them. For wages the params move
// to the top level and month '202603' becomes a number.
it.each<[CloudPrintOrder, object]>([
  [
    { orderType: 'STORE_TRANSFER', orderSn: 'WLDB1' },
    { orderType: 811, orderSn: 'WLDB1' },
  ],
  [
    { orderType: 'ED_TICKET', id: 0, bundleSnList: [5, 2] },
    {
      orderType: 900,
      id: 0,
      bundleSnList: [5, 2],
      workTicketTemplateType: 1,
      workTicketPrintType: 5,
      workTicketPartList: ['袖子'],
      times: 2,
    },
  ],
  [
    { orderType: 'SALARY', orderSn: 0, params: { userId: 14, month: '202603', type: 1, businessSn: 'SC1' } },
    { orderType: 819, orderSn: 0, userId: 14, month: 202603, type: 1, businessSn: 'SC1' },
  ],
])('asks for %o', (order, body) => {
  expect(printRequest(order, ticket)).toEqual(body)
})

it.each<[PrintHubOrder['orderType'], string]>([
  ['OUTWARD', 'outward'],
  ['CUTTING', 'document'],
  ['REPAIR_ED_TICKET', 'label'],
  ['MATERIAL_SKU_BAR_CODE', 'label'],
  ['CARE_LABEL', 'label'],
])('has %s printed as %s', (type, service) => {
  expect(serviceOf(type)).toBe(service)
})

// The line break before 备注 stays outside the div; without that break nothing is wrapped.
it.each([
  ['领料单\n备注：先裁\n 后洗', '领料单\n<div style="white-space: pre-wrap">备注：先裁\n 后洗</div>'],
  ['领料单 备注：无', '领料单 备注：无'],
])('shows the page %j', (page, shown) => {
  // btoa rejects characters above 255, so the text becomes UTF-8 bytes first.
  expect(printedPage(btoa(String.fromCharCode(...new TextEncoder().encode(page))))).toBe(shown)
})
