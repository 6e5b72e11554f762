/*
 * Measures how smoothly the purchase order form scrolls under a large made-up load. Two requests
 * are answered with data built here, the processor is slowed down, and run then scrolls the form
 * down and up while timing the frames. Routes, stored setting and throttling are set before the
 * hash changes, because opening the form is what they are to affect.
 */
import { phone } from './p1shot.mjs'
const { browser, page, open, shot, long, tap } = await phone()
/**
 * Halving i gives neighbouring rows one material but SKUs of their own: for s = 1, rows 4 and 5
 * share material 102 and have SKUs 1040 and 1050.
 */
const need = (s, i) => ({ produceOrdersSn: 'SC260316', supplierId: s + 1, supplierName: '供应商' + (s+1), id: s*100+i, materialId: s * 100 + (i >> 1), materialSkuId: (s * 100 + i) * 10, materialName: '物料名称' + i, materialSn: 'M' + i, materialImgUrl: '/files/drawn/button-c9b79a.svg', materialColor: '均色', materialSkuPropertyList: [{propertyValue: '20cm'}], materialTypeId: 1, materialTypeName: '面料', fabricType: 1, unitId: 1, materialUnit: '米', price: 12.5, purchasePrice: 38, convertRate: 2.88, materialSkuUnitConvertList: [{ purchaseUnitId: 2, purchaseUnitName: 'kg', convertRate: 2.88 }], number: 1000 + i, lackPickNumber: 100, storedNumber: 0, paperBucket: 0.6, emptyGap: 0.4, materialNetWeight: 24, fabricWidth: 185, gramWeight: 180, materialMeterOutput: 3, materialComposition: '棉95% 氨纶5%' })
/**
 * 12 suppliers with 21 rows each make 252 rows.
 */
const data = Array.from({ length: 12 }, (_, s) => Array.from({ length: 21 }, (_, i) => need(s, i))).flat()
await page.route('**/getMaterialSkuByProduceOrdersSnList*', r => r.fulfill({ json: { status: 200, data } }))
await page.route('**/selectMaterialStoredList*', r => r.fulfill({ json: { status: 200, data: [] } }))
await page.evaluate(() => localStorage.setItem('showMaterialDetail', 'true'))
const cdp = await page.context().newCDPSession(page)
// A rate of 6 makes the processor six times slower.
await cdp.send('Emulation.setCPUThrottlingRate', { rate: 6 })
const t0 = Date.now()
await page.evaluate(h => (location.hash = h), '#/material/purchaseOrder/add?mode=0&isProAdd=true&ordersSnList=SC260316')
await page.getByText('采购单1-').waitFor(); console.log('shown after', Date.now() - t0)
await page.waitForTimeout(3000)
await shot('many')
const run = (speed) => page.evaluate(async speed => {
  const main = [...document.querySelectorAll('main')].at(-1)
  let last = performance.now(), frames = [], start = last
  const height0 = main.scrollHeight
  return await new Promise(done => {
    const step = now => {
      frames.push(now - last); last = now
      main.scrollTop += speed
      // Ends after six seconds or within 2 pixels of the bottom. Going up from the bottom, the
      // first step already leaves a gap of 40, so time ends that run.
      if (now - start > 6000 || main.scrollTop + main.clientHeight >= main.scrollHeight - 2) {
        // Sorted by length, the last frame is the worst; of 200 frames, p95 is the one at index
        // 190.
        frames.sort((a, b) => a - b)
        done({ fps: Math.round(frames.length / ((now - start) / 1000)), worst: Math.round(frames.at(-1)), p95: Math.round(frames[Math.floor(frames.length * 0.95)]), top: main.scrollTop, height: main.scrollHeight, height0, nodes: document.querySelectorAll('*').length })
      } else requestAnimationFrame(step)
    }
    requestAnimationFrame(step)
  })
}, speed)
console.log(await run(40)); await page.waitForTimeout(1000); await shot('many2')
console.log(await run(-40))
console.log(await run(40))
console.log(await run(-40))
await browser.close()
