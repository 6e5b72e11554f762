/*
 * Holds the tree of goods categories and the two lists of standards that categories point to by
 * id. All three are seeded on loading, with ids taken from the position in the seed, so the
 * standards must exist in the order the category seed counts on. A request is cut down by `fields`
 * before it is stored, and `record` adds the names of the standards to what is sent back.
 */
import {
  deleteCategory,
  getCategory,
  insertCategory,
  queryCategoryList,
  queryExecuteStandardList,
  querySecurityTypeList,
  updateCategory,
  type GoodsCategory,
  type GoodsStandard,
} from '@/areas/basedata/categories/categories.api'
import { Collection, page, search } from '../collection'
import { Tree } from '../dictionaries/Tree'
import { serve } from '../serve'

/**
 * The position, counted from 1, is the id that `categorySeed` uses: 3 is the shirt standard. A row
 * put in between would shift every category behind it, so new rows belong at the end. A missing
 * status means 1.
 */
const standardSeed: [name: string, description: string, status?: number][] = [
  ['GB/T 22849-2024 针织T恤衫', '以针织面料为主要材料制成的T恤衫'],
  ['GB/T 22849-2014 针织T恤衫', '已由 2024 版代替', 0],
  ['GB/T 2660-2017 衬衫', '以纺织机织物为主要面料的衬衫'],
  ['FZ/T 73020-2019 针织休闲服装', '针织休闲上衣、裤子、裙子与套装'],
  ['FZ/T 73026-2014 针织裙、裙套', '以针织面料为主的裙子与裙套'],
  ['FZ/T 73018-2021 毛针织品', '精、粗梳纯毛、混纺及化纤仿毛针织品'],
  ['FZ/T 81004-2022 连衣裙、裙套', '以机织物为主要面料的连衣裙与裙套'],
  ['FZ/T 81006-2017 牛仔服装', '以纯棉或棉混纺牛仔布为主要面料'],
  ['FZ/T 81007-2022 单、夹服装', '以机织物为主要面料的单、夹服装'],
  ['FZ/T 81010-2018 风衣', '以机织物为主要面料的风衣'],
  ['GB/T 2666-2017 西裤', '以毛、毛混纺、毛型化学纤维等织物为原料'],
  ['GB/T 14272-2021 羽绒服装', '以羽绒为主要填充物的服装'],
  ['FZ/T 73045-2013 针织儿童服装', '3 周岁以上、14 周岁及以下儿童穿着'],
  ['GB/T 31900-2015 机织儿童服装', '3 周岁以上、14 周岁及以下儿童穿着'],
  ['FZ/T 81015-2016 婚纱和礼服', '以纺织机织物为主要面料'],
  ['GB/T 22700-2016 水洗整理服装', '经普洗、酶洗、石磨等水洗整理的服装'],
  ['FZ/T 73022-2019 针织保暖内衣', '具有保暖功能的针织内衣'],
  ['FZ/T 73025-2019 婴幼儿针织服饰', '年龄在 36 个月及以下'],
  ['GB/T 13661-2022 一般防护服', '工作中穿着的一般防护服'],
  ['FZ/T 81016-2016 莱赛尔纤维混纺服装', '莱赛尔纤维含量 30% 及以上'],
  ['Q/JC 001-2026 棉麻休闲服装', '本公司企业标准，棉麻混纺系列使用'],
]

/**
 * Counted in the same way: 2 in `categorySeed` is class B of GB 18401, and 5 is class B of GB
 * 31701.
 */
const securitySeed: [name: string, description: string, status?: number][] = [
  ['GB 18401-2010 A类', '婴幼儿用品，36 个月及以下'],
  ['GB 18401-2010 B类', '直接接触皮肤的纺织产品'],
  ['GB 18401-2010 C类', '非直接接触皮肤的纺织产品'],
  ['GB 31701-2015 A类', '婴幼儿及儿童纺织产品，婴幼儿'],
  ['GB 31701-2015 B类', '婴幼儿及儿童纺织产品，儿童直接接触皮肤'],
  ['GB 31701-2015 C类', '婴幼儿及儿童纺织产品，儿童非直接接触皮肤'],
]

function keepStandards(noun: string, queryList: typeof querySecurityTypeList, seed: typeof standardSeed) {
  const standards = new Collection<GoodsStandard>(
    noun,
    seed.map(([name, description, status = 1], index) => ({ id: index + 1, name, description, status })),
    // The system gives them to every company.
    () => true,
  )
  // The key is looked for in name and description. Nothing here filters by status, so the reply
  // can hold entries with status 0.
  serve(queryList, ({ body, query }) =>
    page(search(standards.all(), body.searchKey, 'name', 'description'), query),
  )
  return standards
}

export const executeStandards = keepStandards('执行标准', queryExecuteStandardList, standardSeed)
export const securityTypes = keepStandards('安全类别', querySecurityTypeList, securitySeed)

/** Parent, then name and code of each, with the number of its execution standard and of its safety category. */
const categorySeed: [parent: string, categories: string][] = [
  ['', '上装:SZ 下装:XZ 裙装:QZ 外套:WT 童装:TZ 工装:GZ 配饰:PS'],
  ['上装', 'T恤:TX:1:2 POLO衫:PL:1:2 衬衫:CS:3:2 卫衣:WY:4:2 毛衫:MS:6:2 背心:BX:4:2'],
  ['T恤', '短袖T恤:DT:1:2 长袖T恤:CT:1:2'],
  ['衬衫', '长袖衬衫:CC:3:2 短袖衬衫:DC:3:2'],
  ['下装', '休闲裤:XK:9:2 牛仔裤:NK:8:2 西裤:XX:11:2 短裤:DK:9:2 针织裤:ZK:4:2'],
  ['裙装', '连衣裙:LQ:7:2 半身裙:BQ:7:2'],
  ['外套', '夹克:JK:9:3 风衣:FY:10:3 西装:XF:9:3 羽绒服:YR:12:3 棉服:MF:9:3'],
  ['童装', '童T恤:TT:13:5 童卫衣:TW:13:5 童裤:TK:14:5 童裙:TQ:14:5'],
  ['工装', '工装上衣:GS:19:3 工装裤:GK:19:3'],
]

/**
 * Puts the parent before the fields of each child: `T恤:TX:1:2` under 上装 becomes `['上装', 'T恤',
 * 'TX', '1', '2']`.
 */
const categoryNames = categorySeed.flatMap(([parent, children]) =>
  children.split(' ').map(child => [parent, ...child.split(':')]),
)

/**
 * A parent is found by name, so names that serve as parents must be unique; the first match wins.
 * T恤 stands at index 7 and has id 8, which becomes the `pid` of 短袖T恤. The empty parent matches
 * nothing, and -1 + 1 gives 0 for the top level. Top categories name no standards:
 * `Number(undefined)` is NaN, which `||` turns into undefined.
 */
export const categories = new Tree<GoodsCategory>(
  '分类',
  categoryNames.map(([parent, name = '', code, standard, security], index) => ({
    id: index + 1,
    pid: categoryNames.findIndex(([, other]) => other === parent) + 1,
    name,
    code,
    executeStandardId: Number(standard) || undefined,
    securityTypeId: Number(security) || undefined,
    showOrder: 100,
    description: '',
  })),
)
/**
 * The names are looked up for each reply and not stored, so they follow the standards. An unset
 * standard leaves its name undefined.
 */
const record = (category: GoodsCategory): GoodsCategory => ({
  ...category,
  executeStandardName: executeStandards.find(category.executeStandardId)?.name,
  securityTypeName: securityTypes.find(category.securityTypeId)?.name,
})

/** What is stored of a request. */
function fields(body: Omit<GoodsCategory, 'id'>) {
  const { pid, name, code, executeStandardId, securityTypeId, showOrder, description } = body
  const kept = { pid, name, executeStandardId, securityTypeId, showOrder: Number(showOrder), description }
  // Without the field in the editor the code stays what it was.
  return code === undefined ? kept : { ...kept, code }
}

/**
 * Asked for by the three requests that write; the two that read do without it.
 */
const right = 'categoryEdit'

// Whoever fills in a form chooses from the tree.
serve(queryCategoryList, ({ body }) => ({
  list: categories.found(body.name).map(record),
}))
serve(getCategory, ({ body }) => {
  // A top category has `pid` 0, so its parent may be missing and `pName` undefined.
  const category = categories.get(body.id)
  return { ...record(category), pName: categories.find(category.pid)?.name }
})
serve(insertCategory, ({ body }) => categories.insert(fields(body)).id, { right })
serve(updateCategory, ({ body }) => categories.change(body.id, fields(body), body.exchangeFlag).id, { right })
// The comma drops the result of `delete` and replies with null.
serve(deleteCategory, ({ body }) => (categories.delete(body.id), null), { right })
