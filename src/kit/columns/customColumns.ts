import type { ConfigEntry } from '@/api/account.api'
import { isObject } from '@/common/values'
import { useUserStore } from '@/store/user'

/** A column or field that users may hide and move. */
export interface CustomColumn {
  /** Its key, unique in the list. */
  field: string
  /** What the user's choice is kept under, where the field is another one in each document. */
  keptAs?: string
  title: string
  /** Shown until the user decides; yes when absent. */
  defaultChecked?: boolean
  /** Always shown. */
  disabled?: boolean
  /** False keeps it in its place. */
  draggable?: boolean
  /** Not to be seen here, though it keeps its place in the order: other documents have it. */
  hideItem?: boolean
  isChecked?: boolean
}

/** What a user configuration entry holds; the keys that this client does not know are kept. */
interface StoredColumns extends Record<string, unknown> {
  /** In the user's order: each column with 1 (shown) or 0. */
  customCols?: Record<string, 0 | 1>[]
}

/** The signed-in user's stored record under that key; nothing when there is none or it cannot be read. */
export function getUserConfigValue(configKey: string): StoredColumns | undefined {
  try {
    const stored: unknown = JSON.parse(useUserStore().userConfigMap[configKey] ?? 'null')
    return isObject(stored) ? { ...stored } : undefined
  } catch {
    return undefined
  }
}

export function getDefaultCustomColumns<Column extends CustomColumn>(columns: readonly Column[]) {
  return columns.map(column => ({
    ...column,
    isChecked: column.defaultChecked ?? true,
    draggable: column.draggable ?? true,
  }))
}

const keyOf = ({ keptAs, field }: CustomColumn) => keptAs ?? field

/** The columns in the user's order with the user's choices; those the user has not met yet come last. */
export function getCustomColumns<Column extends CustomColumn>(columns: readonly Column[], configKey: string) {
  if (!configKey) return []
  const stored = getUserConfigValue(configKey)?.customCols
  const rest = new Set(getDefaultCustomColumns(columns))
  const chosen = (Array.isArray(stored) ? stored : []).flatMap(item => {
    const [key, shown] = Object.entries(item ?? {})[0] ?? []
    const named = [...rest].filter(column => keyOf(column) === key)
    for (const column of named) rest.delete(column)
    return named.map(column => ({ ...column, isChecked: Boolean(column.disabled || shown) }))
  })
  return [...chosen, ...rest]
}

/** The columns to show, in order. */
export function getCheckedCustomColumns<Column extends CustomColumn>(
  columns: readonly Column[],
  configKey: string,
) {
  return getCustomColumns(columns, configKey).filter(({ isChecked, hideItem }) => isChecked && !hideItem)
}

/** Entries that are named when they are saved for the first time. */
const ENTRY_NAMES: Record<string, string> = { APPCustomColByProduceOrderBOM: 'APP生产单BOM自定义列数据' }

/** The user configuration entry that keeps this order and these choices, beside what the entry held already. */
export function userConfigEntry(columns: readonly CustomColumn[], configKey: string): ConfigEntry {
  const stored = getUserConfigValue(configKey)
  const customCols = columns.map(column => ({ [keyOf(column)]: column.isChecked ? 1 : 0 }))
  return {
    name: typeof stored?.name === 'string' ? stored.name : ENTRY_NAMES[configKey],
    configKey,
    configValue: JSON.stringify({ ...stored, customCols }),
  }
}
