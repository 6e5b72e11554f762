import type { TableColumn } from '@/kit/table/types'

/** What tells the lines of a material apart. */
export const LINE_NAMES = [
  { field: 'colorName', title: '颜色', width: 55, fixed: 'left' },
  { field: 'specList', title: '规格', width: 46, fixed: 'left' },
] satisfies TableColumn[]
