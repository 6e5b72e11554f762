/*
 * Checks which conditions of a filter are sent, and then, against the test backend, that the list
 * endpoints and the sums agree with each other and with the supplier bills.
 */
import { expect, it } from 'vitest'
import { supplierBills } from '#backend/books/books'
import { useBackend } from '#backend/testing'
import { accSum } from '@/common/decimals'
import { noOrderFilter, noSupplierFilter, reportConditions } from './purchaseReportFilter'
import {
  listForBusinessUser,
  listForMaterial,
  listForPurchaseDt,
  listForPurchaseOrder,
  listForSupplier,
  sumPurchases,
} from './purchaseReports.api'

useBackend('materialCostPriceGet')

it('asks for the last 30 days of business, whenever it was entered, and for more once a filter is set', () => {
  const usual = ['businessTimeBegin', 'businessTimeEnd']
  // The order filter starts with empty strings for the number and the dates of entry. Those are
  // dropped whether or not a filter is set, so both passes give the same two names.
  for (const isSet of [false, true])
    expect(Object.keys(reportConditions(noOrderFilter(), isSet))).toEqual(usual)
  const sellers = { ...noSupplierFilter(), supplierType: 0, supplierState: 0, businessTimeEnd: '' }
  expect(reportConditions(sellers, true)).toEqual({
    supplierType: 0,
    supplierState: 0,
    supplierLevelIds: [],
    businessTimeBegin: sellers.businessTimeBegin,
  })
})

it('adds up to the same in every report, and to what is owed for what has come', async () => {
  const { data: sums } = await sumPurchases({ body: {} })
  const receipts = supplierBills.rows({ isRevoke: 0 }).filter(({ sn }) => sn.startsWith('WLRK'))
  const owed = accSum(receipts.map(bill => bill.needAmount))
  // The second half keeps the test from passing on empty books, where 0 would equal 0.
  expect([sums.sumStoreInPrice, owed > 0]).toEqual([owed, true])
  const reports = [
    listForPurchaseDt,
    listForMaterial,
    listForSupplier,
    listForBusinessUser,
    listForPurchaseOrder,
  ]
  for (const report of reports) {
    // No further page is fetched, so this one has to hold all rows, or their sums fall short.
    const { data } = await report({ body: {}, query: { page: 1, limit: 1000 } })
    const rows = data.list
    expect(accSum(rows.map(row => row.purchasePrice))).toBe(sums.sumPurchasePrice)
    expect(accSum(rows.map(row => row.storeInNumber))).toBe(sums.sumStoreInNumber)
    expect(accSum(rows.map(row => row.storeInPrice))).toBe(sums.sumStoreInPrice)
  }
})
