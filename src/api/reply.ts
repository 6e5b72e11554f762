/** What the supply-chain server answers. */
export interface ApiResponse<Data = unknown> {
  /** 200 done, 400 refused with details in `data`, 410 login ended, 411 refused with an alert, 412 update needed. */
  status: number
  /** Beside HTTP 403 the state of the login. */
  statusCode?: number
  /** How a done reply wants its message shown: 1 toast, 2 alert. */
  action?: number
  message?: string
  content?: string
  data: Data
}

/** What the account and cloud services answer: 1 done, 2 refused input, 3 number (not) registered, 5 captcha needed. */
export interface AccountResponse<Payload = unknown> {
  statusCode: number
  message?: string
  content?: string
  object: Payload
}

export interface Pager {
  page: number
  /** The page that was answered. */
  pageNo: number
  limit: number
  pageCount: number
  totalCount: number
}

export interface PagedList<Row, Extra = unknown> {
  list: Row[]
  pager: Pager
  /** Sums or counts that some lists send along. */
  extra?: Extra
}

/** Paging and sorting, as most lists send them in their query. */
export interface Paging {
  page?: number
  limit?: number
  pageSize?: number
  sidx?: string
  sord?: 'asc' | 'desc' | ''
}

export const DONE = 200
