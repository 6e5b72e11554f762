import { openScreen } from './router'
import type { RouteName } from './routes'

type EditorMode = number | string | boolean

function editorQuery(name: RouteName, mode?: EditorMode) {
  if (name === 'AddPurchaseOrder') return { mode: Number(mode) }
  if (name === 'PickingReturnOrder' && mode === true) return { isPick: true }
  return {}
}

/** Opens the editor of a new document, for a material if one is given. */
export function openOrderEditor(name: RouteName, mode?: EditorMode, params?: { material: { id: number } }) {
  void openScreen(name, { query: editorQuery(name, mode), params })
}
