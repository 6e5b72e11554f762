/*
 * Captures the purchase order form for one production order, in mode 1 and then in mode 0.
 */
import { phone } from './p1shot.mjs'
const { browser, page, open, shot, long, tap } = await phone()
await open('#/material/purchaseOrder/add?mode=1&isProAdd=true&ordersSnList=SC260316')
await long('entry1', 2000)
// Leaves the form before it is opened in the other mode.
await open('#/home')
await open('#/material/purchaseOrder/add?mode=0&isProAdd=true&ordersSnList=SC260316')
await long('entry0', 2400)
await browser.close()
