/*
 * Keeps the storage locations of warehouses, fills in a starting set and serves listing, reading,
 * saving and deleting them. A location links to styles and designs through one relationList, whose
 * entries are told apart by their type. Names are unique within a warehouse, and a location can be
 * deleted only when nothing is linked to it. The starting set reads warehouses, styles and designs
 * while this module loads, so those must be filled before.
 */
import {
  deleteLocations,
  editLocation,
  getLocation,
  LINK_TYPE,
  queryLocationList,
  saveLocation,
  type LocationFields,
  type LocationFilter,
  type StorageLocation,
} from '@/areas/basedata/warehouses/locations/locations.api'
import { DAY } from '@/common/dates'
import { Collection, inShownOrder, page, search } from '../collection'
import { designRow, designs } from '../design/designs'
import { goodsRow } from '../goods/rows'
import { styles } from '../goods/styles'
import { refuse, serve } from '../serve'
import { storehouses } from './storehouses'

/**
 * Redeclares showOrder as a plain number, since fields converts what the request sends, and leaves
 * out status, which is not stored.
 */
interface StoredLocation extends Omit<LocationFields, 'showOrder' | 'status'> {
  id: number
  showOrder: number
  handlerId: number
  lastHandlerId: number
  createTime: number
  updateTime: number
}

export const locations = new Collection<StoredLocation>('库位')
// Tells the warehouses which of them still have locations, so that this use can be taken into
// account there without importing this module.
storehouses.usedBy('库位', ({ id }) => locations.all().some(({ storehouseId }) => storehouseId === id))

/** Rows of shelves, each with its bays and levels. */
function shelves(storehouse: string, row: string, bays: number, levels: number, remark = '') {
  const storehouseId = storehouses.all().find(({ name }) => name === storehouse)?.id ?? 0
  const keeper = storehouses.get(storehouseId).administratorId ?? 0
  // The index runs through all levels of a bay before the next bay begins. With 4 levels, index 5
  // is bay 2, level 2, so row A gives A-02-2.
  return Array.from({ length: bays * levels }, (_, index) => {
    // Spreads the times: the first location dates from 2 days ago, the next from 5, then 8.
    const time = Date.now() - (index * 3 + 2) * DAY
    return locations.insert({
      name: `${row}-${String(Math.floor(index / levels) + 1).padStart(2, '0')}-${(index % levels) + 1}`,
      storehouseId,
      showOrder: 100,
      remark,
      handlerId: keeper,
      lastHandlerId: keeper,
      createTime: time,
      updateTime: time,
      relationList: [],
    })
  })
}

shelves('面辅料仓', 'A', 6, 4, '面料，整卷平放')
shelves('面辅料仓', 'B', 3, 5, '拉链、钮扣、织带')
const racks = shelves('成品仓', 'C', 8, 3)
const rails = shelves('样衣仓', '挂杆', 4, 1)

// Two styles lie on each rack until there are none left, three designs hang on each rail.
styles.all().forEach(({ id }, index) => {
  // Indexes 0 and 1 go to the first rack, 2 and 3 to the second. The 24 racks take 48 styles, and
  // the optional call skips any beyond that.
  racks[Math.floor(index / 2)]?.relationList.push({ spuId: id, type: LINK_TYPE.GOODS })
})
designs.all().forEach(({ id }, index) => {
  // Four rails with three designs each take 12; later designs stay without a location.
  rails[Math.floor(index / 3)]?.relationList.push({ spuId: id, type: LINK_TYPE.DESIGN })
})

/**
 * The ids of one type only. A style and a design may have the same number, so a spuId means
 * nothing without its type.
 */
const linked = ({ relationList }: StoredLocation, wanted: number) =>
  relationList.filter(({ type }) => type === wanted).map(({ spuId }) => spuId)

/**
 * groupCount has an entry just for the types with at least one link: two styles and no design give
 * a single entry.
 */
function row(stored: StoredLocation): StorageLocation {
  const { id, name, storehouseId, showOrder, remark } = stored
  return {
    id,
    name,
    storehouseId,
    storehouseName: storehouses.get(storehouseId).name,
    showOrder,
    remark,
    groupCount: Object.values(LINK_TYPE)
      .map(type => ({ type, number: linked(stored, type).length }))
      .filter(({ number }) => number),
  }
}

/**
 * Builds the test once per request. The warehouse must match, a missing or 0 handler lets any
 * pass, and time bounds are inclusive, with absent ones open from 0 to infinity.
 */
function isWanted(filter: LocationFilter & { storehouseId: number }) {
  const {
    createTimeBegin = 0,
    createTimeEnd = Infinity,
    updateTimeBegin = 0,
    updateTimeEnd = Infinity,
  } = filter
  return ({ storehouseId, handlerId, lastHandlerId, createTime, updateTime }: StoredLocation) =>
    storehouseId === filter.storehouseId &&
    (!filter.handlerId || handlerId === filter.handlerId) &&
    (!filter.lastHandlerId || lastHandlerId === filter.lastHandlerId) &&
    createTimeBegin <= createTime &&
    createTime <= createTimeEnd &&
    updateTimeBegin <= updateTime &&
    updateTime <= updateTimeEnd
}

serve(queryLocationList, ({ body, query }) => {
  // Filtered, searched and ordered before paging, and turned into rows last, so that the search
  // sees the stored name and remark.
  const rows = search(locations.all().filter(isWanted(body)), body.searchKey, 'name', 'remark')
  return page(inShownOrder(rows).map(row), query)
})

serve(getLocation, ({ query }) => {
  const stored = locations.get(query.id)
  return {
    ...row(stored),
    goods: linked(stored, LINK_TYPE.GOODS).flatMap(id => {
      // The relation holds just an id, so a style that can no longer be found is left out of the
      // reply instead of failing the whole request.
      const style = styles.find(id)
      if (!style) return []
      const { name, goodsSn, imgUrl, categoryName, brandName } = goodsRow(style)
      return { id, name, goodsSn, imgUrl, categoryName, blandName: brandName }
    }),
    designs: linked(stored, LINK_TYPE.DESIGN).flatMap(id => {
      const design = designs.find(id)
      if (!design) return []
      const { name, designSn, imgUrl, designCategoryName, designBrandName } = designRow(design)
      return { id, name, designSn, imgUrl, categoryName: designCategoryName, blandName: designBrandName }
    }),
  }
})

/** What is stored of a request, whatever else it holds. */
function fields(edited: LocationFields, old?: StoredLocation) {
  const { showOrder, remark, relationList } = edited
  // A name of nothing but spaces is refused, and the trimmed name is the one that is compared and
  // stored.
  const name = edited.name.trim() || refuse('库位名称不能为空')
  // An existing location keeps its warehouse whatever the request says; the requested one counts
  // only for a new location.
  const storehouseId = old?.storehouseId ?? storehouses.get(edited.storehouseId).id
  const twin = locations.all().find(other => other.name === name && other.storehouseId === storehouseId)
  // When editing, the location finds itself under an unchanged name, so only a twin with another
  // id is refused. For a new one old is undefined, and any twin is refused.
  if (twin && twin.id !== old?.id) refuse(`该仓库已有库位「${name}」`)
  // A missing or blank showOrder becomes 100, the same value that the starting locations have.
  return { name, storehouseId, showOrder: Number(showOrder || 100), remark, relationList }
}

const right = 'storeLocationEdit'

serve(
  saveLocation,
  ({ body, session: { userId } }) => {
    const now = Date.now()
    // A new location has the same user as creator and last editor, and one moment for both times.
    const by = { handlerId: userId, lastHandlerId: userId, createTime: now, updateTime: now }
    locations.insert({ ...fields(body), ...by })
    return null
  },
  { right },
)
serve(
  editLocation,
  ({ body, session: { userId } }) => {
    const old = locations.get(body.id)
    // Passes neither handlerId nor createTime, as an edit changes only who touched the location
    // last and when.
    locations.update(old.id, { ...fields(body, old), lastHandlerId: userId, updateTime: Date.now() })
    return null
  },
  { right },
)
serve(
  deleteLocations,
  ({ body }) => {
    // Looks at every requested location before the first is deleted, so one that is still in use
    // stops the whole request and none of the others is lost.
    const used = body.map(id => locations.get(id)).find(({ relationList }) => relationList.length)
    if (used) refuse(`库位「${used.name}」上还有商品或样衣，不能删除`)
    for (const id of body) locations.delete(id)
    return null
  },
  { right },
)
