import type { Component } from 'vue'

const load = import.meta.glob<{ default: Component }>(['../src/**/*.demo.vue', './*.demo.vue'])
const sources = import.meta.glob<string>(['../src/**/*.demo.vue', './*.demo.vue'], {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** Every part of the kit shows its states in a demo beside it. */
export const demos = Object.entries(load)
  .map(([path, load]) => {
    const source = sources[path] ?? ''
    return {
      name: path.replace(/^.*\/|\.demo\.vue$/g, ''),
      folder: path.split('/').slice(2, -1).join(' / ') || 'areas',
      load,
      source,
      /** What it shows, so that a part is found by its own name. */
      parts: Array.from(source.matchAll(/import (\w+) from '\..*\.vue'/g), ([, part]) => part).join(', '),
    }
  })
  .toSorted((a, b) => a.folder.localeCompare(b.folder) || a.name.localeCompare(b.name))

export type Demo = (typeof demos)[number]
