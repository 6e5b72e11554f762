/*
 * Sets up the units, seasons, ranges and brands with their seeds and serves them. All four get the
 * same list, insert, update and delete handlers from serveDictionary, each with its own edit
 * right. Brands have one more endpoint, for the default brand. The collections are exported so
 * that other modules can look up ids and names in them.
 */
import {
  brandEndpoints,
  getDefaultBrand,
  rangeEndpoints,
  seasonEndpoints,
  unitEndpoints,
  type Brand,
  type Range,
  type Season,
  type Unit,
} from '@/areas/basedata/dictionaries/dictionaries.api'
import { serve } from '../serve'
import { Dictionary, serveDictionary } from './Dictionary'

const common = ['件', '米', '码', 'kg']
const further = '条 套 双 打 个 粒 颗 对 根 片 张 卷 筒 支 包 袋 盒 箱 匹 捆 磅 克 厘米 平方米'.split(' ')

/**
 * Common units get ids 1 to 4 and orders 10 to 13; the others start at id 101 and share order 100,
 * so the common ones are listed first.
 */
export const units = new Dictionary<Unit>(
  '单位',
  [
    ...common.map((name, index) => ({ id: index + 1, name, remark: '', showOrder: 10 + index, type: 1 })),
    ...further.map((name, index) => ({ id: index + 101, name, remark: '', showOrder: 100, type: 0 })),
  ],
  ({ type }) => type === 1,
)
// Makes Dictionary.delete refuse the units of type 1.
units.usedBy('系统', ({ type }) => Boolean(type))

const seasonSeed: [name: string, code: string, remark: string][] = [
  ['春季', 'C', '1 月至 3 月上市'],
  ['夏季', 'X', '4 月至 6 月上市'],
  ['秋季', 'Q', '7 月至 9 月上市'],
  ['冬季', 'D', '10 月至 12 月上市'],
  ['春夏', 'CX', ''],
  ['秋冬', 'QD', ''],
  ['四季', 'S', '常青款，全年翻单'],
]

export const seasons = new Dictionary<Season>(
  '季节',
  seasonSeed.map(([name, code, remark], index) => ({
    id: index + 1,
    name,
    code,
    remark,
    showOrder: 10 * (index + 1),
  })),
)

/**
 * Season by season, three waves each, which makes twelve: the fourth is 夏一波, with id 4 and a
 * remark about month 4.
 */
const waves = ['春', '夏', '秋', '冬'].flatMap(season =>
  ['一', '二', '三'].map(number => `${season}${number}波`),
)

export const ranges = new Dictionary<Range>(
  '波段',
  waves.map((name, index) => ({
    id: index + 1,
    name,
    remark: `${index + 1} 月上旬到店`,
    showOrder: index + 1,
  })),
)

/**
 * Without a fourth value a brand is shown.
 */
const brandSeed: [name: string, code: string, description: string, isShow?: number][] = [
  ['锦程优品', 'JC', '自有品牌，批发档口与网店'],
  ['云汀里', 'YTL', '女装客户，每季约 60 款，需贴客户吊牌'],
  ['素野集', 'SYJ', '棉麻女装，面料由客户指定'],
  ['小麦田童装', 'XMT', '童装，按 A 类标准检测'],
  ['岸北工装', 'AB', '工作服，按合同批次交货'],
  ['衡织', 'HZ', '2025 年起停止合作', 0],
]

export const brands = new Dictionary<Brand>(
  '品牌',
  brandSeed.map(([name, code, description, isShow = 1], index) => ({
    id: index + 1,
    name,
    code,
    description,
    showOrder: 100,
    isDefault: index === 0 ? 1 : 0,
    isShow,
    blandCode: '',
    logoUrl: '',
    url: '',
  })),
)

serveDictionary(unitEndpoints, units, 'unitEdit')
serveDictionary(seasonEndpoints, seasons, 'seasonEdit')
serveDictionary(rangeEndpoints, ranges, 'rangesEdit')
serveDictionary(brandEndpoints, brands, 'brandEdit')
// A default brand that is hidden does not count; the answer is then null.
serve(getDefaultBrand, () => brands.all().find(({ isDefault, isShow }) => isDefault && isShow) ?? null)
