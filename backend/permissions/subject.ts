import type { PermissionKey } from '@/common/permissions'

/**
 * What each right allows. "…" stands for its subject, which the tree leaves out and a refusal names:
 * 保存…草稿 below 生产单 reads 保存草稿, and 保存生产单草稿 where it stands alone.
 */
export type Rights = { [Key in PermissionKey]?: string }

/** What most subjects allow, by the end of the key. */
export const commonRights = {
  Get: '查看…',
  Edit: '编辑…',
  Draft: '保存…草稿',
  Add: '新增…',
  Save: '保存…',
  Submit: '提交…',
  Audit: '审核…',
  AuditDestroy: '撤销…审核',
  Print: '打印…',
  Terminate: '放弃剩余…',
  DeleteDraft: '删除…草稿',
  Delete: '删除…',
  Destroy: '撤销…',
}

type StemOf<Key> = Key extends `${infer Stem}${keyof typeof commonRights}` ? Stem : never

/** A right to more or fewer records. A role has one of the choices; one of them is 全部. */
interface Scope {
  /** The role editor knows it by this number. */
  id: number
  label: string
  choices: Rights
}

/** A document, a record or a setting on which rights are granted. */
export interface Subject {
  label: string
  /** Comes with any right on the subject. */
  key?: PermissionKey
  scopes?: Scope[]
  /** Brings the common rights whose keys begin with it. */
  stem?: StemOf<PermissionKey>
  /** Further rights, and better words for common ones. */
  rights?: Rights
}

export interface Area {
  label: string
  subjects: Subject[]
}
