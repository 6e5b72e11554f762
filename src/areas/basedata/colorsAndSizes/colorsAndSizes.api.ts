import { command, endpoint } from '@/api/endpoint'
import type { Entry, EntryFields } from '@/kit/dictionary/dictionary'

export type ValueType = 'color' | 'size'

/** A colour or a size of the company; the id of its group stands under the name of its type. */
export interface ColorOrSize extends Entry {
  /** 1 enabled, 0 disabled. */
  status: number
  /** 1 for what a style or material without any gets. */
  isDefault: number
  colorGroupId?: number
  sizeGroupId?: number
}

/** The server names the fields of a group by type: `colorGroupId`, `sizeVOList`. */
export type GroupRecord = Partial<
  Record<`${ValueType}GroupId`, number> &
    Record<`${ValueType}GroupName`, string> &
    Record<`${ValueType}VOList`, ColorOrSize[]>
>

/** The group for what fits no other; every company has it and keeps it. */
export const REST_GROUP = '其他'

function valueEndpoints(path: string) {
  return {
    /** All groups, with the values whose name holds the text. */
    queryList: endpoint<{ list: GroupRecord[] }, { name?: string }>(`${path}/queryList`),
    /** Answers with the new id. */
    insert: endpoint<number, EntryFields<ColorOrSize>>(`${path}/insert`, { changes: true }),
    update: command<ColorOrSize>(`${path}/update`),
    delete: command<ColorOrSize>(`${path}/delete`),
    insertGroup: command<{ name: string }>(`${path}Group/insert`),
    updateGroup: command<{ id: number; name: string }>(`${path}Group/update`),
    deleteGroup: command<{ id: number }>(`${path}Group/delete`),
    /** What a style or material without any gets. */
    getDefault: endpoint<ColorOrSize>(`${path}/getDefault`, { optional: true }),
  }
}

export type ValueEndpoints = ReturnType<typeof valueEndpoints>

export const colorEndpoints = valueEndpoints('basic/color')
export const sizeEndpoints = valueEndpoints('basic/size')
export const { getDefault: getDefaultColor } = colorEndpoints

/** Whether a document holds one of these SKUs. */
export const checkSkuIsUsed = endpoint<{ skuIsUsed: boolean }, { goodsSkuIds: number[] }>(
  'goods/checkSkuIsUsed',
)
