/*
 * Builds the dictionaries of colours and sizes from compact seed tables and serves their
 * endpoints. `keepValues` runs once for each: it makes a dictionary of groups and one of values,
 * ties them by a group id field named after the type, and registers the handlers as the module
 * loads. Reading needs no right here, while every change asks for the one passed in. The returned
 * values are exported for other modules.
 */
import {
  colorEndpoints,
  REST_GROUP,
  sizeEndpoints,
  type ColorOrSize,
  type ValueEndpoints,
  type ValueType,
} from '@/areas/basedata/colorsAndSizes/colorsAndSizes.api'
import type { PermissionKey } from '@/common/permissions'
import type { Entry } from '@/kit/dictionary/dictionary'
import { inShownOrder, search } from './collection'
import { Dictionary } from './dictionaries/Dictionary'
import { serve } from './serve'

/** Names in the order of the colour card, a space between them. */
const colorSeed: [group: string, code: string, names: string][] = [
  ['白色系', 'A', '漂白 本白 米白 奶白 象牙白 珍珠白 燕麦色 杏色 米杏 贝壳白'],
  ['黑灰系', 'B', '黑色 炭黑 深灰 中灰 浅灰 花灰 麻灰 烟灰 银灰 铁灰'],
  ['红色系', 'C', '大红 正红 酒红 枣红 砖红 橘红 玫红 樱桃红 锈红 中国红'],
  ['粉色系', 'D', '浅粉 裸粉 藕粉 豆沙粉 樱花粉 珊瑚粉 蜜桃粉 玫瑰粉 灰粉 荧光粉'],
  ['橙黄系', 'E', '橙色 橘色 南瓜色 姜黄 柠檬黄 鹅黄 奶油黄 芥末黄 土黄 荧光黄'],
  ['绿色系', 'F', '军绿 墨绿 橄榄绿 草绿 果绿 薄荷绿 豆绿 湖绿 灰绿 翠绿'],
  ['蓝色系', 'G', '藏青 宝蓝 天蓝 湖蓝 雾霾蓝 牛仔蓝 浅蓝 深蓝 孔雀蓝 克莱因蓝'],
  ['紫色系', 'H', '深紫 浅紫 香芋紫 薰衣草紫 葡萄紫 茄紫 灰紫 丁香紫 玫紫 紫罗兰'],
  ['棕咖系', 'J', '咖啡 深咖 浅咖 巧克力 焦糖 驼色 栗色 棕色 摩卡 奶茶色'],
  ['卡其系', 'K', '卡其 深卡其 浅卡其 沙色 沙漠黄 亚麻色 胡桃色 军卡其 石色 泥灰'],
  ['拼色条纹', 'L', '黑白条 蓝白条 红白条 黑白格 红黑格 棕格 黑拼白 藏青拼灰 迷彩绿 迷彩灰'],
  ['其他', 'Z', '均色 碎花 扎染 金色 银色 古铜 裸色 透明 印花A 印花B'],
]

/**
 * Sizes have no code, so their remark stays empty. Names are split at spaces and so cannot contain
 * one.
 */
const sizeSeed: [group: string, code: string, names: string][] = [
  ['字母码', '', 'XXS XS S M L XL 2XL 3XL 4XL 5XL 6XL'],
  ['欧码', '', '34 36 38 40 42 44 46'],
  ['裤码', '', '25 26 27 28 29 30 31 32 33'],
  ['童装', '', '80 90 100 110 120 130 140 150 160'],
  ['工装', '', '165/84A 170/88A 175/92A 180/96A 185/100A 190/104A'],
  ['其他', '', '均码 大码 加大'],
]

/**
 * One name for colours and one for sizes; both tables share this list and the next because no
 * listed name occurs in both.
 */
const DEFAULTS = ['均色', '均码']
/**
 * These start with status 0: the list still shows them, but they could not serve as the default.
 */
const OUT_OF_USE = ['荧光粉', '克莱因蓝', '透明', '6XL']

/** Colours and sizes are kept alike: values in groups. */
function keepValues(
  type: ValueType,
  noun: string,
  right: PermissionKey,
  endpoints: ValueEndpoints,
  seed: typeof colorSeed,
) {
  // `as const` keeps the literal type, `colorGroupId` or `sizeGroupId`, so that it can index a
  // value.
  const groupId = `${type}GroupId` as const
  const groups = new Dictionary<Entry>(
    `${noun}分组`,
    seed.map(([name], index) => ({ id: index + 1, name })),
    ({ name }) => name === REST_GROUP,
  )
  // Ids join group and place: 漂白 is 101 with 色号 A01, 印花B in the twelfth group is 1210 with 色号 Z10.
  // A group thus has room for 99 names before its ids run into the next.
  const values = new Dictionary<ColorOrSize>(
    noun,
    seed.flatMap(([, code, names], group) =>
      names.split(' ').map((name, index) => ({
        id: (group + 1) * 100 + index + 1,
        name,
        remark: code && `色号 ${code}${String(index + 1).padStart(2, '0')}`,
        showOrder: index + 1,
        status: OUT_OF_USE.includes(name) ? 0 : 1,
        isDefault: DEFAULTS.includes(name) ? 1 : 0,
        [groupId]: group + 1,
      })),
    ),
    ({ isDefault }) => isDefault === 1,
  )
  // The test reads the values when it is called, so those entered later count too.
  groups.usedBy(noun, ({ id }) => values.all().some(value => value[groupId] === id))

  // Everybody chooses from the list.
  serve(endpoints.queryList, ({ body }) => {
    // Sorted before grouping, as the filter below keeps the order. A blank name finds all.
    const found = inShownOrder(search(values.all(), body.name, 'name'))
    // Groups without a match stay in the reply with an empty list.
    return {
      list: groups.all().map(({ id, name }) => ({
        [groupId]: id,
        [`${type}GroupName`]: name,
        [`${type}VOList`]: found.filter(value => value[groupId] === id),
      })),
    }
  })

  // `get` is called for its refusal alone: a value whose group does not exist would appear in no
  // list. An update must therefore name the group even if only the name changes.
  const checked = <Value extends Partial<ColorOrSize>>(value: Value) => {
    groups.get(value[groupId])
    return value
  }
  serve(endpoints.insert, ({ body }) => values.insert(checked(body)).id, { right })
  serve(endpoints.update, ({ body }) => values.update(body.id, checked(body)).id, { right })
  serve(endpoints.delete, ({ body }) => (values.delete(body.id), null), { right })
  serve(endpoints.insertGroup, ({ body }) => groups.insert(body).id, { right })
  serve(endpoints.updateGroup, ({ body }) => groups.update(body.id, body).id, { right })
  // Null if the default is out of use or there is none.
  serve(endpoints.getDefault, () => values.all().find(({ isDefault, status }) => isDefault && status) ?? null)
  serve(endpoints.deleteGroup, ({ body }) => (groups.delete(body.id), null), { right })
  return values
}

export const colors = keepValues('color', '颜色', 'colorEdit', colorEndpoints, colorSeed)
export const sizes = keepValues('size', '尺码', 'sizeEdit', sizeEndpoints, sizeSeed)
