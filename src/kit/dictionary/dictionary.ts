import type { FieldRule } from 'vant'
import type { PagedList, Paging } from '@/api/reply'
import type { PermissionKey } from '@/common/permissions'

/** A record of a list that the company keeps for itself: a season, a unit, a position. */
export interface Entry {
  id: number
  name: string
  remark?: string
  /** Small numbers come first. */
  showOrder?: number | ''
}

export type EntryFields<Row extends Entry> = Omit<Row, 'id'>

/** Endpoints fit as they are; a function stands in where one of them wants something else. */
export interface EntryCalls<Row extends Entry> {
  /** Without a name until somebody has searched. */
  queryList(
    call: { body: { name?: string }; query: Paging; hideLoading: boolean },
    choosing: boolean,
  ): Promise<{ data: PagedList<Row>; message?: string }>
  /** Answers with the new id. Without it, what was added in a picker is not chosen at once. */
  insert(call: { body: EntryFields<Row> }): Promise<{ data?: unknown }>
  /** Gets what the editor holds, and the record as it was loaded. */
  update(call: { body: Row }, loaded: Row): Promise<unknown>
  delete(call: { body: Row }): Promise<unknown>
}

/** One line of the editor. */
export interface EntryField<Key extends string = string> {
  key: Key
  label: string
  /** A line of text unless told otherwise; a switch holds 1 or 0. */
  kind?: 'lines' | 'order' | 'switch'
  /** One of these, and nothing typed. */
  choices?: readonly { value: number; text: string }[]
  /** What stands in it as long as the record has nothing of its own. */
  initial?: string | number
  /** What it means to the server when it was emptied. */
  emptied?: number
  /** Told behind a question mark. */
  help?: string
  /** Told under the field. */
  hint?: string
  /** Of a text. */
  input?: {
    placeholder?: string
    maxlength?: number
    /** What is kept of what is typed. */
    filter?: (text: string) => string
    required?: boolean
    readonly?: boolean
    rules?: FieldRule[]
  }
}

/** What a dictionary that is kept elsewhere needs to be chosen from. */
export interface ListedDictionary<Row extends Entry> {
  /** What one record is called. */
  noun: string
  calls: Pick<EntryCalls<Row>, 'queryList'>
  /** Disabled records are marked, and not offered. */
  isEnabled?(row: Row): boolean
  /** Tags beside the name. */
  tags?(row: Row): string[]
  /** Under the name; the remark unless told otherwise. */
  note?(row: Row): string | undefined
  /** A tap on the chosen record keeps it chosen. */
  keepsChoice?: boolean
  texts?: Partial<EntryTexts>
}

/** All that tells one dictionary from another. */
export interface Dictionary<
  Row extends Entry,
  Key extends string = Extract<keyof Row, string>,
> extends ListedDictionary<Row> {
  calls: EntryCalls<Row>
  /** Title of the list that keeps the records, where it is not the noun with 管理. */
  title?: string
  /** Allows adding, changing and deleting. */
  right: PermissionKey
  /** Where deleting asks for another one. */
  deleteRight?: PermissionKey
  /** Lines of the editor; name, remark and sort number unless told otherwise. */
  fields?(row: Partial<Row>): EntryField<Key>[]
  /** Why this record cannot be deleted. */
  undeletable?(row: Row): string | undefined
  /** Can be looked at only. */
  isReadonly?(row: Row): boolean
}

/** Any of them, for the parts that work with all. */
export type AnyDictionary = Dictionary<Entry, string>

interface EntryTexts {
  /** Title of the list to choose from. */
  choose: string
  search: string
  added: string
  changed: string
  deleted: string
  deleteQuestion: string
  nameMissing: string
}

export function textsOf({ noun, texts }: Pick<ListedDictionary<Entry>, 'noun' | 'texts'>): EntryTexts {
  return {
    choose: `选择${noun}`,
    search: `搜索${noun}名称`,
    added: '新增成功',
    changed: '编辑成功',
    deleted: '删除成功',
    deleteQuestion: `您确定要删除该${noun}？`,
    nameMissing: '名称不能为空',
    ...texts,
  }
}
