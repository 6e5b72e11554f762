import type { MaterialCategory, MaterialSpec, MaterialType } from '@/areas/material/classes.api'
import { Dictionary } from '../dictionaries/Dictionary'

export const FABRIC = 1
export const TRIM = 2

export const materialTypes = new Dictionary<MaterialType>('物料类型', [
  { id: FABRIC, name: '面料', showOrder: 10, state: 1, enableFabricType: 1, type: 1 },
  { id: TRIM, name: '辅料', showOrder: 20, state: 1, enableFabricType: 0, type: 0 },
])

const categorySeed = { 面料: '针织布 梭织布 牛仔布', 辅料: '拉链 钮扣 绳带 线 衬布 扣件 唛牌 包装' }

export const materialCategories = new Dictionary<MaterialCategory>(
  '物料分类',
  Object.entries(categorySeed).flatMap(([root, names], index) => {
    const pid = (index + 1) * 100
    return [root, ...names.split(' ')].map((name, place) => ({
      id: pid + place,
      pid: place ? pid : 0,
      name,
      showOrder: 100,
    }))
  }),
)

const specSeed = { 长度: '20cm 30cm 45cm 60cm', 直径: '11mm 15mm 18mm', 箱型: '大 小' }

export const materialSpecs = new Dictionary<MaterialSpec>(
  '物料规格',
  Object.entries(specSeed).map(([name, values], index) => {
    const id = index + 1
    const propertyValueDTOList = values.split(' ').map((value, place) => ({
      id: id * 100 + place + 1,
      value,
      propertyValueGroupId: id,
      isDefault: 0,
      state: 1,
      showOrder: place + 1,
    }))
    const group = { id, name: '常用', propertyValueDTOList }
    return { id, name, showOrder: 100, isDefault: 0, propertyValueGroupDTOList: [group] }
  }),
)
