import type { RouteLocationNormalized } from 'vue-router'
import { isTabRoute } from './routes'

type Predicate = (record: RouteLocationNormalized) => boolean

/**
 * The way the user took, without the loops: screens read here whether they are visited or returned to. The
 * browser's own history is another thing and stays as it is.
 */
export class RouterRecords {
  records: RouteLocationNormalized[] = []

  get size() {
    return this.records.length
  }

  addRecord(route: RouteLocationNormalized) {
    this.records.push(route)
  }

  /** -1 means the last record. */
  replaceRecord(index: number, route: RouteLocationNormalized) {
    this.records[index === -1 ? Math.max(this.size - 1, 0) : index] = route
  }

  /** Removes the record at the index and all after it. */
  sliceRecord(index: number) {
    this.records = this.records.slice(0, index)
  }

  getPreRecord() {
    return this.records.at(-2)
  }

  getCurRecord() {
    return this.records.at(-1)
  }

  findRecordIndex(matches: Predicate) {
    return this.records.findIndex(matches)
  }

  findRecordLastIndex(matches: Predicate) {
    return this.records.findLastIndex(matches)
  }

  findRecord(matches: Predicate) {
    return this.records.find(matches)
  }

  hasRecords(matches: Predicate) {
    return this.records.some(matches)
  }

  recordRoute(to: RouteLocationNormalized) {
    const sameName = this.findRecordIndex(({ name }) => name === to.name)
    if (sameName === -1) {
      if (isTabRoute(to.name)) this.replaceRecord(-1, to)
      else this.addRecord(to)
      return
    }
    if (to.meta.deduplicate) {
      this.sliceRecord(sameName)
      this.addRecord(to)
      return
    }
    const sameAddress = this.findRecordIndex(({ fullPath }) => fullPath === to.fullPath)
    if (sameAddress === -1) this.addRecord(to)
    else this.sliceRecord(sameAddress + 1)
  }
}

export const routerRecords = new RouterRecords()
