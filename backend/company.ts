import { AsyncLocalStorage } from 'node:async_hooks'
import type { CompanyInfo } from '@/api/company.api'

/** The factory that the seeds describe. */
export const COMPANY_ID = 10086

interface Context {
  companyId: number
  /** Who acts. */
  userId: number
  /** The moment of a scene; a request lives in the present. */
  now?: number
  /** The number that a scene gives to its first document of that prefix. */
  sn?: string
  /** How to take back what a request has changed, should it be refused. */
  takeBacks?: (() => void)[]
}

const companyIds = [COMPANY_ID]
const current = new AsyncLocalStorage<Context>()
const atStart: Context = { companyId: COMPANY_ID, userId: 1 }

export const context = () => current.getStore() ?? atStart

/** Whose data is read and written: that of whoever asks, and at start the factory's. */
export const companyId = () => context().companyId

export const userId = () => context().userId

/** In milliseconds, like every time of a record. */
export const now = () => context().now ?? Date.now()

export const inContext = <Result>(changes: Partial<Context>, act: () => Result) =>
  current.run({ ...context(), ...changes }, act)

export const inCompany = <Result>(id: number, act: () => Result) => inContext({ companyId: id }, act)

export const inEachCompany = <Result>(act: () => Result) => companyIds.map(id => inCompany(id, act))

/** Whoever changes data says how to take that back: a refused request leaves nothing behind. */
export const onRefusal = (takeBack: () => void) => void context().takeBacks?.push(takeBack)

/** If the act fails, all that it changed is taken back, latest first. */
export async function allOrNothing<Result>(act: () => Result | Promise<Result>): Promise<Result> {
  const takeBacks: (() => void)[] = []
  const takeAllBack = () => {
    for (const takeBack of takeBacks.toReversed()) takeBack()
  }
  try {
    const result = await inContext({ takeBacks }, act)
    onRefusal(takeAllBack)
    return result
  } catch (error) {
    takeAllBack()
    throw error
  }
}

export function foundCompany() {
  const id = COMPANY_ID + companyIds.length
  companyIds.push(id)
  return id
}

/** Data of which each company has its own; `begin` gives what a new one starts with. */
export function ofEachCompany<Data>(begin: () => Data): () => Data {
  const kept = new Map<number, Data>()
  return () => {
    const id = companyId()
    const data = kept.get(id) ?? begin()
    kept.set(id, data)
    return data
  }
}

export const company = ofEachCompany<CompanyInfo>(() => ({}))

Object.assign(company(), {
  name: '锦程制衣有限公司',
  logo: '',
  phone: '0769-88990011',
  address: '广东省东莞市虎门镇怀德社区服装产业园 8 栋',
})
