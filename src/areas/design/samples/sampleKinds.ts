/*
 * Gives samples of designs and samples of styles one shape, so that a screen can work with either
 * through `SampleKind`. Both kinds load pages, list the SKUs of a sample with their stock in a
 * warehouse, and find a SKU by its code. The design side has to rename its fields on the way; the
 * style side mostly passes answers through.
 */
import { SCANNED } from '@/api/orNothing'
import type { PagedList, Paging } from '@/api/reply'
import type { ChosenGoods, PickedSku } from '@/areas/goods'
import type { SortColumn } from '@/kit/widgets/search/sort'
import {
  getDesignForChoose,
  queryDesignPage,
  queryDesignSkuPage,
  type Design,
  type SampleQuery,
} from '../designs.api'
import { getSampleForChoose, querySampleList, querySampleSkus } from '../samples.api'

/** A design or a style of which samples are kept, named like a style. */
export type Sample = ChosenGoods

export type LoadSamples<Row> = (call: {
  body: SampleQuery
  query: Paging
  hideLoading?: boolean
}) => Promise<{ data: PagedList<Row> }>

/** Designs have samples now; in the first generation the styles themselves had some. */
export interface SampleKind {
  ofDesigns: boolean
  sorts: SortColumn[]
  load: LoadSamples<Sample>
  skusOf(sampleId: number, storehouseId: number): Promise<Omit<PickedSku, 'num'>[]>
  /** The SKU that bears the code. */
  findSku(code: string): Promise<{ sample: Sample; sku: Omit<PickedSku, 'num'> } | undefined>
}

/**
 * Drops the `design` prefix from three fields: a `designStoredNumber` of 7 becomes a
 * `storedNumber` of 7. What is not named here passes unchanged.
 */
export const toSample = ({
  designBrandName,
  designDesignerName,
  designStoredNumber,
  ...design
}: Design): Sample => ({
  ...design,
  brandName: designBrandName,
  designerName: designDesignerName,
  storedNumber: designStoredNumber,
})

export const DESIGN_SAMPLES: SampleKind = {
  ofDesigns: true,
  sorts: [
    { key: 'updateTime', value: '默认' },
    { key: 'name', value: '名称' },
    { key: 'designSn', value: '设计款号' },
  ],
  async load(call) {
    const { data } = await queryDesignPage(call)
    // Just the rows are converted; the rest of the page, such as its pager, has to survive for the
    // list to go on.
    return { data: { ...data, list: data.list.map(toSample) } }
  },
  async skusOf(designId, affectNumberStorehouseId) {
    const { data } = await getDesignForChoose({ body: { designId, affectNumberStorehouseId } })
    // Picks the fields one by one, so a new field of the SKU does not reach the picker until it is
    // added here.
    return data.designSkus.map(
      ({ designSkuColorName, designSkuSizeName, designSkuStoredNumber, ...sku }) => ({
        id: sku.id,
        colorId: sku.colorId,
        sizeId: sku.sizeId,
        colorName: designSkuColorName,
        sizeName: designSkuSizeName,
        storedNumber: designSkuStoredNumber,
      }),
    )
  },
  // The body key is `skuBarCode` here but `skuBarcode` for styles; the two endpoints spell it
  // differently.
  async findSku(skuBarCode) {
    const [found] = (await queryDesignSkuPage({ body: { skuBarCode }, ...SCANNED })).data.list
    if (!found) return undefined
    // What belongs to the SKU is taken out, and the remainder describes the design. The row is one
    // of a SKU, so the sample's `id` has to be set from `designId`.
    const { designSkuId, designId, designSkuColorName, designSkuSizeName, colorId, sizeId, ...design } = found
    return {
      sample: { ...design, id: designId },
      sku: {
        id: designSkuId,
        colorId,
        sizeId,
        colorName: designSkuColorName,
        sizeName: designSkuSizeName,
      },
    }
  },
}

export const STYLE_SAMPLES: SampleKind = {
  ofDesigns: false,
  sorts: [
    { key: 'updateTime', value: '默认' },
    { key: 'name', value: '名称' },
    { key: 'goodsSn', value: '货号' },
    { key: 'storedNumber', value: '库存量' },
  ],
  load: querySampleList,
  // No renaming needed: these rows already have the names that a picked SKU has.
  async skusOf(goodsId, affectNumberStorehouseId) {
    return (await getSampleForChoose({ body: { goodsId, affectNumberStorehouseId } })).data.skus
  },
  async findSku(skuBarcode) {
    const [found] = (await querySampleSkus({ body: { skuBarcode }, ...SCANNED })).data.list
    if (!found) return undefined
    const { goodsId, goodsSn, goodsName, goodsImgUrl, ...sku } = found
    return { sample: { id: goodsId, goodsSn, name: goodsName, imgUrl: goodsImgUrl }, sku }
  },
}
