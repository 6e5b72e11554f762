/*
 * Builds the whole record of a design for two endpoints that give the same answer. Header, SKUs
 * and stock are read from the stored records, while materials, work processes and measures are
 * made from the constants here on each request. The session is handed down because prices and
 * materials pass through withoutHiddenPrices and shownTo, which depend on it.
 */
import { LINK_TYPE } from '@/areas/basedata/warehouses/locations/locations.api'
import type { DesignMaterial, DesignRecord } from '@/areas/design/designRecord'
import { getDesign, getWholeDesign } from '@/areas/design/designs.api'
import { accAdd } from '@/common/decimals'
import { designStock } from '../books/books'
import { storedLocations } from '../goods/locations'
import { materialFacts, withoutHiddenPrices } from '../goods/records'
import { materialSkusOf } from '../material/materials'
import { shownTo } from '../material/rows'
import { staffName } from '../organisation/staff'
import { serve } from '../serve'
import type { Session } from '../session'
import { storehouses } from '../warehouses/storehouses'
import { designLendings } from './lendings'
import { designRow, designs, designSkuRow, skusOfDesign } from './designs'

/** The fabric of each design, by its id. */
const FABRICS = [0, 9, 15, 8, 11, 11, 14, 7, 12, 18, 6, 17, 16]
const [CARE_LABEL, BAG] = [39, 43]

/** Every colour of a design has its own colour of the fabric; large sizes take more. */
function materialsOf(designId: number) {
  const skus = skusOfDesign(designId).map(designSkuRow)
  // A Set keeps the order of first appearance. The positions in these lists matter below, where
  // they choose the fabric colour and the length.
  const distinct = (field: 'colorId' | 'sizeId') => [...new Set(skus.map(sku => sku[field]))]
  const [colorIds, sizeIds] = [distinct('colorId'), distinct('sizeId')]
  // The place wraps round the SKUs of the material: with 3 of them, place 4 takes index 1. A
  // material without SKUs gives index NaN, finds nothing and gets materialSkuId 0.
  const lineOf = (materialId: number, place: number, number: number) => {
    const own = materialSkusOf(materialId)
    return materialFacts({ materialId, materialSkuId: own[place % own.length]?.id ?? 0, number })
  }
  return skus.flatMap(sku => {
    // The position of the size decides, not the size itself: of four sizes, the first two take 1.2
    // and the others 1.3.
    const metres = sizeIds.indexOf(sku.sizeId) < 2 ? 1.2 : 1.3
    // FABRICS is indexed by design id, so its entry 0 only fills the place. Design 1 takes
    // material 9; design 13 is past the end of the table and falls back to material 1.
    const lines = [
      lineOf(FABRICS[designId] ?? 1, colorIds.indexOf(sku.colorId), metres),
      lineOf(CARE_LABEL, 0, 1),
      lineOf(BAG, 0, 1),
    ]
    return lines.map(({ materialSkuDTO, ...line }): DesignMaterial => {
      // Name and unit move from the nested SKU up to the line, the unit under another field name.
      const { materialName, unitName, ...material } = materialSkuDTO
      return {
        ...line,
        materialName,
        materialUnitName: unitName,
        materialSkuDTO: material,
        designSkuDTO: sku,
      }
    })
  })
}

/**
 * A row without a third value gets core 1 where the record is built.
 */
const NODES: [name: string, price: number, core?: number][] = [
  ['裁床', 0.5, 2],
  ['车缝', 2.5],
  ['整烫', 0.6],
]
/**
 * The length is that of the first size, and each further size adds the step: 96, 98, 100 for the
 * first row.
 */
const MEASURES: [part: string, method: string, length: number, step: number][] = [
  ['衣长', '后中量', 96, 2],
  ['胸围', '腋下一周', 88, 4],
]

/**
 * Process ids are id * 10 + index, so design 3 has 30, 31 and 32; with more than ten processes
 * they would run into those of the next design. The custom number takes the last three characters:
 * SJ260003 becomes YT-003.
 */
function wholeDesign(id: number, session: Session): DesignRecord {
  const design = designRow(designs.get(id))
  const skus = skusOfDesign(id).map(designSkuRow)
  const skuIds = skus.map(sku => sku.id)
  // A warehouse counts as soon as it has an entry for one of the SKUs, whatever its entries add up
  // to, so it can appear with number 0.
  const held = designStock.rows().filter(({ skuId }) => skuIds.includes(skuId))
  const storehouseIds = [...new Set(held.map(({ storehouseId }) => storehouseId))]
  return {
    design: {
      ...withoutHiddenPrices(design, session),
      year: String(design.year),
      followerName: staffName(design.followerId),
      designHandlerName: design.designDesignerName,
      designLastHandlerName: design.designDesignerName,
    },
    goodsExtra: { reorderOrderInfo: '新款' },
    designExtra: { customDesignSn: `YT-${design.designSn.slice(-3)}` },
    designSkus: skus,
    designImgs: [{ url: design.imgUrl }],
    designWorkProcesses: NODES.map(([workProcessName, price, core = 1], index) => ({
      id: id * 10 + index,
      workProcessName,
      price,
      core,
      reportType: 2,
      leaders: [],
    })),
    designMaterials: shownTo(session, materialsOf(id)),
    designParts: MEASURES.map(([name, measureMethod, length, gradingDifference]) => ({
      name,
      measureMethod,
      errorRange: 1,
      gradingDifference,
      designPartSizeLengths: [...new Set(skus.map(({ sizeId }) => sizeId))].map((sizeId, place) => ({
        sizeId,
        length: length + place * gradingDifference,
      })),
    })),
    designTechniques: [{ name: '针距', description: '平车 3 cm 12 针' }],
    storehouseStoreLocations: storedLocations(id, LINK_TYPE.DESIGN),
    validStorehouses: storehouses.all().filter(storehouse => storehouseIds.includes(storehouse.id)),
    designSkuStoreds: storehouseIds.flatMap(storehouseId =>
      skuIds.map(skuId => {
        const number = designStock.sum('number', { skuId, storehouseId })
        // Lent samples left the stock but still count as available: 3 in the warehouse and 2 lent
        // from it give number 3 and availableNumber 5.
        const availableNumber = accAdd(number, designLendings.stillLent(skuId, storehouseId))
        return { skuId, storehouseId, number, availableNumber }
      }),
    ),
  }
}

serve(getWholeDesign, ({ query, session }) => wholeDesign(Number(query.designId), session))
serve(getDesign, ({ query, session }) => wholeDesign(Number(query.designId), session))
