import { ORDER_SN_PREFIXES } from '@/navigation/orderSnPrefixes'
import { Collection } from '../collection'
import { context, now, ofEachCompany, userId } from '../company'
import { refuse } from '../serve'

export const DRAFT = 1
export const SUBMITTED = 2
export const REVOKED = 9

export interface Document {
  id: number
  ordersSn: string
  state: number
  /** Who made it; `lastHandlerId` changed it last. */
  handlerId: number
  createTime: number
  lastHandlerId: number
  updateTime: number
}

const prefixOf = (sn: string) => sn.replace(/\d+$/, '')

/** What users call such a document. */
export function documentName(sn: string) {
  const text = ORDER_SN_PREFIXES[prefixOf(sn)]?.text ?? ''
  return typeof text === 'string' ? text : text({})
}

const FIRST_NUMBER = 260401
const numbers = ofEachCompany(() => new Map<string, number>())

/** The next number of a kind of document, or the one that the story gives it. */
export function nextSn(prefix: string) {
  const scene = context()
  const told = scene.sn?.split(' ').find(sn => prefixOf(sn) === prefix)
  if (told) {
    scene.sn = scene.sn?.replace(told, '')
    return told
  }
  const number = numbers().get(prefix) ?? FIRST_NUMBER
  numbers().set(prefix, number + 1)
  return `${prefix}${number}`
}

/** A table of documents, each with its number and state. */
export class Documents<T extends Document> extends Collection<T> {
  bySn(sn: string) {
    return this.where({ ordersSn: sn } as Partial<T>)[0] ?? refuse(`${this.noun}${sn}不存在或已删除`)
  }

  mustBe(sn: string, ...states: number[]) {
    const document = this.bySn(sn)
    return states.includes(document.state) ? document : refuse(`${this.noun}${sn}的状态已改变，请刷新后再试`)
  }

  create(prefix: string, state: number, fields: Omit<T, keyof Document>) {
    const document: Omit<Document, 'id'> = {
      ordersSn: nextSn(prefix),
      state,
      handlerId: userId(),
      createTime: now(),
      lastHandlerId: userId(),
      updateTime: now(),
    }
    return this.insert(Object.assign({}, fields, document) as unknown as T)
  }

  /** As editors save: a new document, or the draft whose number the fields hold. */
  save(prefix: string, state: number, fields: Omit<T, keyof Document> & { ordersSn?: string }) {
    if (!fields.ordersSn) return this.create(prefix, state, fields)
    this.mustBe(fields.ordersSn, DRAFT)
    return this.change(fields.ordersSn, { ...fields, state } as unknown as Partial<T>)
  }

  deleteDraft(sn: string) {
    this.delete(this.mustBe(sn, DRAFT).id)
  }

  change(sn: string, fields: Partial<T>) {
    return this.update(this.bySn(sn).id, { ...fields, lastHandlerId: userId(), updateTime: now() })
  }
}
