/*
 * Opens a purchase order's detail page, prints the heights, row spans, padding and markup of the
 * first table cells, and takes a shot.
 */
import { phone } from './p1shot.mjs'
const { browser, page, open, shot, long, tap } = await phone()
await open('#/material/purchaseOrder/detail?ordersSn=ZCG260331&mode=0')
console.log(await page.evaluate(() => [...document.querySelectorAll('tbody tr')].slice(0,4).map(tr => [tr.offsetHeight, ...[...tr.children].slice(0,6).map(td => [td.rowSpan, td.offsetHeight, getComputedStyle(td).padding, td.innerHTML.slice(0,150)])])).then(r=>JSON.stringify(r,null,1)))
await shot('zoom')
await browser.close()
