import { parseJson } from '@/common/requests/parseJson'
import type { Storehouse } from '@/api/defaults.api'
import { uniqueIdNamePairs } from '@/common/lists'
import { isRecord } from '@/common/values'
import type { Entry } from '@/kit/dictionary/dictionary'

type Choice = Pick<Entry, 'id' | 'name'>

/** What the SKUs of a thing differ in, such as their colours; none chosen stands for all. */
export interface FlowAxis {
  label: string
  list: Choice[]
  selectList: number[]
}

/** With nothing chosen yet. */
export const flowAxis = (label: string, list: readonly { id: number; name?: string }[]): FlowAxis => ({
  label,
  list: list.map(({ id, name = '' }) => ({ id, name })),
  selectList: [],
})

/** Whose movements are asked for. */
export interface FlowForm {
  storehouse?: Storehouse
  item?: Choice
  axes: FlowAxis[]
  /** Of each SKU its values on the axes, where the server wants to be told SKUs. */
  skus?: { id: number; values: readonly number[] }[]
  begin: number | ''
  end: number | ''
}

/** As the form hands it to the list. */
export interface FlowData {
  params: { businessTimeBegin: number; businessTimeEnd: number; [condition: string]: unknown }
  extra: { storehouse: string; item: string }
}

/** What went into a warehouse or out of it. */
export interface StockMovement {
  id?: number
  businessItemName: string
  /** The document that moved it. */
  businessSn: string
  number: number
  /** Left behind. */
  numberStored: number
  createTime: number
}

/** The same of one SKU, in its colour and size. */
export interface SkuMovement extends StockMovement {
  colorName: string
  sizeName: string
}

/** Which movements of SKUs are asked for, beside the thing that they are SKUs of. */
export interface SkuMovementQuery {
  storehouseId: number
  /** Empty for all. */
  skuIds: number[]
  businessTimeBegin: Date | string
  businessTimeEnd: Date | string
}

interface Sku {
  id: number
  colorId: number
  colorName?: string
  sizeId: number
  sizeName?: string
}

/** What can be chosen of a thing with SKUs in colours and sizes. */
export const colorsAndSizesOf = (skus: readonly Sku[]): Pick<FlowForm, 'axes' | 'skus'> => ({
  axes: [
    flowAxis('颜色', uniqueIdNamePairs(skus, 'colorId', 'colorName')),
    flowAxis('尺码', uniqueIdNamePairs(skus, 'sizeId', 'sizeName')),
  ],
  skus: skus.map(({ id, colorId, sizeId }) => ({ id, values: [colorId, sizeId] })),
})

/** The thing that the page before has handed over, if any. */
export const givenItem = (item: unknown): Choice | undefined =>
  isRecord(item) ? { id: Number(item.id), name: String(item.name ?? '') } : undefined

const NO_SKU = 0

/** The SKUs that have a chosen value on each axis. With nothing chosen the list is empty, which stands for all. */
export function chosenSkuIds({ axes, skus = [] }: FlowForm) {
  if (axes.every(({ selectList }) => !selectList.length)) return []
  const chosen = skus.filter(({ values }) =>
    axes.every(({ selectList }, axis) => !selectList.length || selectList.includes(values[axis] ?? 0)),
  )
  return chosen.length ? chosen.map(({ id }) => id) : [NO_SKU]
}

/** A text that cannot be read is as good as none. */
export function readFlowData(text: unknown): FlowData | undefined {
  const data = parseJson(String(text))
  return isRecord(data) && isRecord(data.params) && isRecord(data.extra)
    ? (data as unknown as FlowData)
    : undefined
}

/** What its user had entered into the form when he went on to the list. */
export function keptForm(key: string): Partial<FlowForm> | undefined {
  const kept = parseJson(localStorage.getItem(key) ?? undefined)
  const form = isRecord(kept) ? kept.queryList : undefined
  return isRecord(form) && Array.isArray(form.axes ?? []) ? form : undefined
}
export const keepForm = (key: string, queryList: Partial<FlowForm>) =>
  localStorage.setItem(key, JSON.stringify({ queryList }))
