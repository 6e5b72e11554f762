import type { Component } from 'vue'
import type { PermissionKey } from '@/common/permissions'
import type { TreeNode } from './tree'

/** A branch or leaf of a tree by which a company sorts its styles or its materials. */
export interface Category {
  id: number
  /** 0 at the top. */
  pid: number
  name: string
  remark?: string
  /** Small numbers come first. */
  showOrder?: number | ''
}

export type CategoryNode<Row extends Category = Category> = TreeNode<Row>

/** As records of other kinds hold it; the whole category when it was picked. */
export type ChosenCategory<Row extends Category = Category> = Pick<Row, 'id' | 'name'> &
  Partial<CategoryNode<Row>>

/** What is typed of a category, new or not. */
export type CategoryForm<Row extends Category = Category> = Omit<Row, 'id'> & { id?: number }

/** All that tells one tree from another. */
export interface CategoryKind<Row extends Category = Category> {
  title: string
  /** Allows adding, changing and deleting. */
  right: PermissionKey
  /** Those whose name holds the text, one after the other. */
  load(name?: string): Promise<Row[]>
  /** One for its editor, with the name of its parent. */
  get(id: number): Promise<Row & { parentName?: string }>
  /**
   * Answers with the id, if the server tells it. With `exchangeFlag` 1 the category takes a place below one that
   * lies deeper than itself.
   */
  save(form: CategoryForm<Row>, exchangeFlag: 0 | 1): Promise<number | null | undefined>
  remove(id: number): Promise<unknown>
  /** Fields of its own, between parent and remark; the form is their `v-model`. */
  fields?: Component
}
