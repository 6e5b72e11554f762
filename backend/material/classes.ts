/*
 * Keeps the two ways materials are classed, a flat dictionary of types and a tree of categories,
 * fills both with seed data and serves their lists and edits. Reading needs no right here, while
 * each change names one. Other modules use the exported type ids and look up names in the two
 * collections.
 */
import {
  deleteMaterialCategory,
  deleteMaterialType,
  getMaterialCategory,
  getMaterialCategoryList,
  getMaterialTypeList,
  insertMaterialType,
  queryMaterialTypesByName,
  saveMaterialCategory,
  updateMaterialType,
  type MaterialCategory,
  type MaterialType,
} from '@/areas/material/classes/classes.api'
import { Dictionary } from '../dictionaries/Dictionary'
import { Tree } from '../dictionaries/Tree'
import { serve } from '../serve'

/**
 * The ids are fixed because other modules compare a material's type with them, and the seeds below
 * are entered under them.
 */
export const FABRIC = 1
export const TRIM = 2

export const materialTypes = new Dictionary<MaterialType>('物料类型', [
  { id: FABRIC, name: '面料', showOrder: 10, state: 1, enableFabricType: 1, type: 1 },
  { id: TRIM, name: '辅料', showOrder: 20, state: 1, enableFabricType: 0, type: 0 },
])

// Nobody enters it: materials that are knit or woven are fabrics.
const typed = <Body extends { enableFabricType?: number }>(body: Body) => ({
  ...body,
  type: body.enableFabricType,
})

// Everybody chooses from the lists.
for (const list of [getMaterialTypeList, queryMaterialTypesByName])
  serve(list, ({ body, query }) => materialTypes.list(body.searchKey, query))

const typeRight = { right: 'materialTypeEdit' } as const
serve(insertMaterialType, ({ body }) => materialTypes.insert(typed(body)).id, typeRight)
serve(updateMaterialType, ({ body }) => materialTypes.update(body.id, typed(body)).id, typeRight)

const right = { right: 'materialCategoryEdit' } as const
serve(deleteMaterialType, ({ body }) => (materialTypes.delete(body.id), null), right)

const categorySeed = { 面料: '针织布 梭织布 牛仔布', 辅料: '拉链 钮扣 绳带 线 衬布 扣件 唛牌 包装' }

export const materialCategories = new Tree<MaterialCategory>(
  '物料分类',
  Object.entries(categorySeed).flatMap(([root, names], index) => {
    // Roots get 100 and 200, and their children count on from there: 针织布 is 101 under 100, 拉链 is
    // 201 under 200. Place 0 is the root itself, which gets pid 0. More than 99 names under one
    // root would run into the ids of the next.
    const pid = (index + 1) * 100
    return [root, ...names.split(' ')].map((name, place) => ({
      id: pid + place,
      pid: place ? pid : 0,
      name,
      showOrder: 100,
    }))
  }),
)

serve(getMaterialCategoryList, ({ body }) => ({ list: materialCategories.found(body.name) }))
serve(getMaterialCategory, ({ body }) => {
  const category = materialCategories.get(body.id)
  // A root has no parent to find, so its pname stays undefined.
  return { ...category, pname: materialCategories.find(category.pid)?.name }
})
// One call both adds and edits: without an id the category is inserted, and exchangeFlag matters
// only to a change.
serve(
  saveMaterialCategory,
  ({ body: { id, exchangeFlag, ...fields } }) =>
    (id ? materialCategories.change(id, fields, exchangeFlag) : materialCategories.insert(fields)).id,
  right,
)
serve(deleteMaterialCategory, ({ body }) => (materialCategories.delete(body.id), null), right)
