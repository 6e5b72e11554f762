import type { Page } from 'playwright-core'

interface ListReply<Row> {
  data: { list: Row[]; pager: object }
}

/**
 * Lets a list have that many rows, made of those that the back end answers with: a page at a time, but larger pages
 * than the client asks for, unless told otherwise.
 */
export async function answerWithMany<Row>(
  page: Page,
  endpoint: string,
  totalCount: number,
  rowOf: (row: Row, index: number) => Row,
  limit = 1000,
) {
  let samples: Row[] = []
  await page.route(`**/${endpoint}.ac*`, async route => {
    const response = await route.fetch()
    const reply = (await response.json()) as ListReply<Row>
    const pageNo = Number(new URL(route.request().url()).searchParams.get('page') ?? 1)
    const start = (pageNo - 1) * limit
    if (reply.data.list.length) samples = reply.data.list
    reply.data.list = Array.from({ length: Math.min(limit, totalCount - start) }, (_, index) =>
      rowOf(samples[index % samples.length] as Row, start + index),
    )
    reply.data.pager = { page: pageNo, pageNo, limit, totalCount, pageCount: Math.ceil(totalCount / limit) }
    await route.fulfill({ response, json: reply })
  })
}
