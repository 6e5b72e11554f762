/*
 * Measures and checks the choice of materials against a list of 4,000, each with 600 SKUs. The
 * data is generated here, and routes in the browser answer the two endpoints in place of the back
 * end. The test first compares the time of a search in a short and in the full list. It then
 * enters a quantity and tries to lose it by going back, searching and scrolling.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import type { Endpoint } from '@/api/endpoint'
import { getMaterialInfo, type MaterialInfo } from '@/areas/material/records/lookUps.api'
import { getMaterialList } from '@/areas/material/records/materials.api'
import { page as pageOf } from '../../backend/collection'
import { logIn, useClient } from './support/client'
import { goTo } from './support/goTo'
import { installShell, type ShellSetup } from './support/shell'

const openPhone = useClient()

const materials = Array.from({ length: 4000 }, (_, index) => ({
  id: index + 1,
  name: `精梳棉汗布 ${index + 1} 号`,
  sn: `M${index + 1}`,
  stockNumber: 1000,
}))

/**
 * Each colour is combined with each width below: 30 x 20 = 600 SKUs.
 */
const colors = Array.from({ length: 30 }, (_, index) => ({
  colorId: index + 1,
  colorName: `色卡 ${index + 1}`,
}))
/**
 * The values belong to one property and run from 150cm to 169cm. SKU ids stay unique because the
 * widths fill the gap of 20 between two colours: colour 1 takes 21 to 40, colour 2 takes 41 to 60.
 * The highest, 620, stays below the 1000 that separate two materials.
 */
const widths = Array.from({ length: 20 }, (_, index) => ({
  propertyNameId: 1,
  propertyName: '幅宽',
  propertyValueId: index + 1,
  propertyValue: `${150 + index}cm`,
}))

/** Any of the materials, with 600 SKUs. */
const withSkus = (id: number): Partial<MaterialInfo> => ({
  ...materials[id - 1],
  totalStoredNumber: 1000,
  materialRelationColorDTOList: colors,
  materialRelationPropertyDTOList: widths,
  materialSkuDTOList: colors.flatMap(color =>
    widths.map(width => ({
      ...color,
      id: id * 1000 + color.colorId * 20 + width.propertyValueId,
      materialId: id,
      state: 1,
      materialSkuRelationPropertyDTOList: [width],
    })),
  ),
})

/** Answers in place of the back end. */
function answer<Body, Query>(
  page: Page,
  { path }: Endpoint<unknown, Body, Query>,
  dataFor: (body: Body, query: Query) => unknown,
) {
  // Comparing the path alone lets a request match whatever its query says.
  return page.route(
    url => url.pathname === path,
    route => {
      const request = route.request()
      // Values from an address are strings; the cast only satisfies the endpoint's type.
      const query = Object.fromEntries(new URL(request.url()).searchParams) as Query
      return route.fulfill({ json: { status: 200, data: dataFor(request.postDataJSON() as Body, query) } })
    },
  )
}

it('finds one of 4,000 materials as quickly as one of forty, and loses no quantity on the way', async () => {
  const page = await openPhone(page => page.addInitScript<ShellSetup>(installShell, { platform: 'android' }))
  await logIn(page, 'owner')
  // The route reads this variable at each request, so raising it later enlarges the list without a
  // new route.
  let count = 40
  await answer(page, getMaterialList, ({ searchKey = '' }, paging) =>
    pageOf(
      materials.slice(0, count).filter(({ name }) => name.includes(searchKey)),
      paging,
    ),
  )
  await answer(page, getMaterialInfo, ({ id }) => withSkus(id))
  await goTo(page, 'material/selectMaterialList')

  const material = (place: number) => page.getByText(`精梳棉汗布 ${place} 号`, { exact: true })
  const search = async (text: string) => {
    await page.getByPlaceholder('搜索名称/条码/货号').fill(text)
    await page.getByPlaceholder('搜索名称/条码/货号').press('Enter')
  }
  /** The quickest of several searches, for the machine may have other work. */
  async function quickestSearch() {
    const times: number[] = []
    // Among forty, each of these has one hit. Among 4,000 it has 40: for 33 these are 33, 133, 233
    // and so on up to 3933.
    for (const place of [33, 34, 35, 36, 37]) {
      const start = Date.now()
      await search(`${place} 号`)
      await material(place).waitFor()
      times.push(Date.now() - start)
    }
    return Math.min(...times)
  }
  const amongForty = await quickestSearch()
  count = materials.length
  // If the quickest search among forty took 100 ms, the one among 4,000 has to stay below 250 ms.
  // The fixed 50 ms keep the limit from getting too tight when the first time is very short.
  expect(await quickestSearch()).toBeLessThan(2 * amongForty + 50)

  const sheet = page.locator('.van-popup--bottom:visible')
  const pressBack = () => page.evaluate(() => window.testShell.pressBack())
  const stay = () => page.getByRole('button', { name: '取消' }).click()
  await search('3999')
  await material(3999).click()
  await sheet.getByRole('radio', { name: '色卡 30' }).click()
  await sheet.locator('input').nth(20).fill('12.5')
  // Going back with a quantity that is not confirmed must ask first. Staying has to keep the 12.5,
  // which is confirmed next.
  await pressBack()
  await page.getByText('填写的数量尚未确认，是否离开？').waitFor()
  await stay()
  await sheet.getByRole('button', { name: '确认' }).click()

  await search('')
  await material(1).waitFor()
  // Scrolling in steps gives the list the chance to bring up further rows until number 120 is
  // there. The choice of 3999 has to survive both the other search and this scrolling.
  while (!(await material(120).isVisible()))
    await page.locator('main').evaluate(list => list.scrollBy(0, 500))
  await pressBack()
  await page.getByText('选择的物料尚未确认，是否离开？').waitFor()
  await stay()
  await page.getByText('已选择：12.5').waitFor()
  await search('3999')
  await page.getByText('×12.5').waitFor()
})
