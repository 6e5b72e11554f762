/*
 * Decides which sections of a style are listed, in the order of one fixed table. Rights are read
 * from the user store at the time of the call, and the caller supplies the one title that depends
 * on the style.
 */
import type { PermissionKey } from '@/common/permissions'
import { useUserStore } from '@/store/user'

type StyleSection =
  | 'basic'
  | 'price'
  | 'materialList'
  | 'productionNode'
  | 'barCode'
  | 'goodsPartList'
  | 'goodsTechniqueList'
  | 'storehousePosition'
  | 'attachment'

const SECTIONS: { value: StyleSection; title: string; right?: PermissionKey }[] = [
  { value: 'basic', title: '基础' },
  { value: 'price', title: '价格' },
  { value: 'materialList', title: '物料', right: 'goodsDataMaterialBaseGet' },
  { value: 'productionNode', title: '生产节点', right: 'goodsDataWorkProcessGet' },
  { value: 'barCode', title: '条码' },
  { value: 'goodsPartList', title: '尺寸指示', right: 'goodsDataPartGet' },
  { value: 'goodsTechniqueList', title: '工艺要求', right: 'goodsDataTechniqueGet' },
  { value: 'storehousePosition', title: '' },
  { value: 'attachment', title: '附件' },
]

/** What the user may read of a style or design; where it lies has its own title, or is left out. */
export function styleSections(places?: string) {
  const { permissions } = useUserStore()
  // An empty array makes flatMap drop the section, while a plain object is kept as one entry; the
  // order of the table survives.
  return SECTIONS.flatMap(({ value, title, right }) => {
    if (right && !permissions.includes(right)) return []
    if (value !== 'storehousePosition') return { value, title }
    // Undefined and an empty string both leave the section out.
    return places ? { value, title: places } : []
  })
}
