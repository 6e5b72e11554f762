import { h } from 'vue'
import { dealWithPic } from '@/common/pictureAddress'
import { valueOf } from '../rows/gridRows'

/** Draws the addresses of a column as small pictures; a row without one keeps its place. */
export function pictureCell({ row, column }: { row: object; column: { field: string } }) {
  const url = valueOf(row, column.field)
  if (!url) return h('i', { class: 'zd-grid-picture' })
  return h('img', { class: 'zd-grid-picture', src: dealWithPic(String(url), 'pic200wh'), alt: '' })
}
