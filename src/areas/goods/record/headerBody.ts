/*
 * Turns the head and the extra data of an edited style into what is sent. Fields without a value
 * become undefined, and such keys are lost once the body is JSON. The cost prices go along only
 * when the caller says that the user sees them. The form itself is read and not changed.
 */
import { accAdd } from '@/common/decimals'
import { COST_PRICES } from './goodsPrices'
import type { GoodsBody, GoodsHeader } from './goodsRecord'
import type { StyleForm, StyleHeader } from './styleForm'

/** What is empty or 0 is not set, and left out. */
const OPTIONAL = [
  'barCode',
  'designSn',
  'supplierSn',
  'devTime',
  'remark',
  'sampleSource',
  'gramWeight',
  'composition',
  'factoryId',
  'categoryId',
  'seasonId',
  'rangesId',
  'designer',
  'patternMakerId',
  'followerId',
  'clientId',
  'executeStandardId',
  'securityTypeId',
  'tagPrice',
  'retailPriceFactory',
] as const

/**
 * Both '' and 0 end as undefined here, so a field in which 0 has a meaning, such as sex, must not
 * go through it.
 */
const whereSet = (header: StyleHeader, fields: readonly (keyof GoodsHeader)[]): Partial<GoodsHeader> =>
  Object.fromEntries(fields.map(field => [field, header[field] || undefined]))

/** Who does not see costs sends none of them, and the server keeps them. */
export function headerBody({ id, header, defaults, pictures }: StyleForm, seesCosts: boolean): GoodsHeader {
  // The form keeps the half year apart: 2025 with yearRanges 2 goes out as 2025.5, with 1 as 2025.
  const { name, goodsSn, year, yearRanges, sex, blandId } = header
  return {
    ...whereSet(header, OPTIONAL),
    ...(seesCosts && whereSet(header, COST_PRICES)),
    ...(id && { id, isOnSale: header.isOnSale }),
    name: name.trim(),
    goodsSn: goodsSn.trim(),
    year: (year && yearRanges === 2 ? accAdd(year, 0.5) : year) || undefined,
    sex: sex ?? undefined,
    blandId: blandId || defaults.brand?.id,
    imgUrl: pictures[0]?.url,
    enableSkuBarCode: header.enableSkuBarCode ? 1 : 0,
    enableSkuStorageLocation: header.enableSkuStorageLocation ? 1 : 0,
  }
}

/** A day that was set by hand is no longer kept by the server. */
export function extraBody({ id, extra, loadedExtra }: StyleForm): GoodsBody['goodsExtra'] {
  // Unset and 0 count as the same. A loaded day that was emptied compares 0 with its old value and
  // gives 1; without an id, entering a day is enough.
  const isEdited = (day: 'firstOrderTime' | 'reorderOrderTime') =>
    (extra[day] || 0) !== ((id && loadedExtra[day]) || 0) ? 1 : undefined
  return {
    firstOrderCount: extra.firstOrderCount || undefined,
    firstOrderTime: extra.firstOrderTime || undefined,
    reorderOrderTime: extra.reorderOrderTime || undefined,
    customDesignSn: extra.customDesignSn || undefined,
    isEditedFirstOrderTime: isEdited('firstOrderTime'),
    isEditedReorderOrderTime: isEdited('reorderOrderTime'),
  }
}
