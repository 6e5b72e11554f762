import { shallowRef, type Component } from 'vue'
import { StyleEditor } from '@/areas/goods'

/** Edits a style in a popup: takes its `id`, 0 for a new one, and emits `close`. Without it styles are only chosen. */
export const styleEditor = shallowRef<Component | undefined>(StyleEditor)
