import { navigate } from './router'
import type { RouteName } from './routes'

type EditorMode = number | string | boolean

function editorQuery(name: RouteName, mode?: EditorMode) {
  if (name === 'AddPurchaseOrder') return { mode: Number(mode) }
  if (name === 'PickingReturnOrder' && mode === true) return { isPick: true }
  if (name === 'PurchaseRetailOrder') return { pageMode: 0 }
  return {}
}

/** Opens the editor of a new document; the params may name what it begins with, such as a material. */
export function openOrderEditor(name: RouteName, mode?: EditorMode, params?: Record<string, unknown>) {
  void navigate(name, { query: editorQuery(name, mode), params })
}
