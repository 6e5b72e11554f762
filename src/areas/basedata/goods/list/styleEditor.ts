import { shallowRef, type Component } from 'vue'

/**
 * Edits a style in a popup: takes its `id`, 0 for a new one, and emits `close`. The area of styles hands it over,
 * since the editor in turn is made of the pickers here. Without it styles are only chosen.
 */
export const styleEditor = shallowRef<Component>()
