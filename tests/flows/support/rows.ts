import type { Page } from 'playwright-core'
import type { Endpoint } from '@/api/endpoint'
import type { ApiResponse, PagedList, Paging } from '@/api/reply'
import { page as pageOf } from '../../../backend/collection'

/** Lets a list answer with as many rows as a large factory has; `rowsFor` picks those that a request asks for. */
export async function answerWithRows<Row extends object, Body, Query>(
  phone: Page,
  { path }: Endpoint<ApiResponse<PagedList<Row>>, Body, Query>,
  rowsFor: (body: Body, query: Query) => Row[],
  /** In place of what the client asks for, such as larger pages. */
  paging: Paging = {},
) {
  await phone.route(
    url => url.pathname === path,
    async route => {
      const request = route.request()
      const body = request.postDataJSON() ?? {}
      const query = Object.fromEntries(new URL(request.url()).searchParams)
      const data = pageOf(rowsFor(body as Body, query as Query), { ...body, ...query, ...paging })
      await route.fulfill({ json: { status: 200, data } })
    },
  )
}
