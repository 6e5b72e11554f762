import { AsyncLocalStorage } from 'node:async_hooks'
import type { CompanyInfo } from '@/api/company.api'

/** The factory that the seeds describe. */
export const COMPANY_ID = 10086

const companyIds = [COMPANY_ID]
const current = new AsyncLocalStorage<number>()

/** Whose data is read and written: that of whoever asks, and at start the factory's. */
export const companyId = () => current.getStore() ?? COMPANY_ID

export const inCompany = <Result>(id: number, act: () => Result) => current.run(id, act)

export const inEachCompany = <Result>(act: () => Result) => companyIds.map(id => inCompany(id, act))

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
