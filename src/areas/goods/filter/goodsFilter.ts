import type { ChosenStaff } from '@/areas/account'
import type { Entry } from '@/kit/dictionary/dictionary'

/** Lists that ask for a few conditions of their own: of samples, for plan orders, for printing barcodes. */
export type GoodsFilterPage = 'sample-clothes' | 'addPlanOrder' | 'printBarCode'

export const SILHOUETTES = ['全部', 'Y型', 'T型', 'S型', 'X型', 'O型', 'H型', 'A型']

type Row = Pick<Entry, 'id' | 'name'>

/** What the user fills in; whole rows where a picker gave them. */
export interface GoodsFilter {
  sampleSource: number | ''
  plan?: Row
  category?: Row
  brand?: Row
  year?: Row
  sex?: Row
  season?: Row
  range?: Row
  client?: Row
  designer?: ChosenStaff
  follower?: ChosenStaff
  skuIsDisable: 0 | 1 | ''
  /** Its place among the silhouettes. */
  silhouette: number
  remark: string
  isOnSale: 0 | 1 | ''
  warnNumberLow: number | ''
  warnNumberTop: number | ''
  showZero: 0 | 1
}

export const GOODS_FILTER: GoodsFilter = {
  sampleSource: '',
  skuIsDisable: 0,
  silhouette: 0,
  remark: '',
  isOnSale: 1,
  warnNumberLow: '',
  warnNumberTop: '',
  showZero: 1,
}

/** The conditions as the lists take them; 0 and an empty text stand for all. */
export interface GoodsFilterQuery {
  categoryId: number
  blandId: number
  /** The year, plus 0.5 for its second half. */
  year: number
  /** 1 men, 2 women. */
  sex: number
  seasonId: number
  rangesId: number
  designer: number
  /** 1 own design, 2 bought, 3 from outside. */
  sampleSource?: number | ''
  planId?: number
  silhouette?: string
  remark: string
  /** 1 enabled, 0 disabled, null all. */
  isOnSale: 0 | 1 | null
  warnNumberLow: number | ''
  warnNumberTop: number | ''
  /** 0 hides what is out of stock. */
  showZero: 0 | 1
  followerId: number
  /** 0 enabled, 1 disabled; null where the list does not hold SKUs. */
  skuIsDisable: 0 | 1 | '' | null
  clientId: number
}

const idOf = (chosen?: { id: number }) => chosen?.id ?? 0

export function goodsFilterQuery(
  filter: GoodsFilter,
  page?: GoodsFilterPage,
  ofSkus = false,
): GoodsFilterQuery {
  const { sampleSource, silhouette, remark, isOnSale, showZero, skuIsDisable } = filter
  const { warnNumberLow, warnNumberTop } = filter
  return {
    categoryId: idOf(filter.category),
    blandId: idOf(filter.brand),
    year: idOf(filter.year),
    sex: idOf(filter.sex),
    seasonId: idOf(filter.season),
    rangesId: idOf(filter.range),
    designer: idOf(filter.designer),
    ...(page === 'sample-clothes' && {
      sampleSource,
      planId: idOf(filter.plan),
      silhouette: silhouette ? SILHOUETTES[silhouette] : '',
    }),
    remark,
    isOnSale: isOnSale === '' ? null : isOnSale,
    warnNumberLow,
    warnNumberTop,
    showZero,
    followerId: idOf(filter.follower),
    skuIsDisable: page === 'printBarCode' && ofSkus ? skuIsDisable : null,
    clientId: idOf(filter.client),
  }
}
