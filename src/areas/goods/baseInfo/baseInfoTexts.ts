/*
 * Gives the text of each field where a style is only read. Names of referenced records are taken
 * from beside their ids in the header, so nothing is looked up. Results may be undefined, null or
 * a number; whoever draws them decides how an empty one looks. The four excluded fields have no
 * text here, and the type keeps callers from asking for one.
 */
import { formatTime } from '@/common/dates'
import type { StyleForm } from '../record/styleForm'
import type { BaseInfoField } from './baseInfoColumns'
import { formatterSampleSource, formatterSex, formatterYear } from './choices'

type Text = string | number | null | undefined

const day = (time?: number | null) => formatTime(time, 'YYYY-MM-DD')
/**
 * Only an explicit false leaves a value out; one without `able` counts. With 漂白 disabled, 黑色 and
 * 漂白 read as 黑色.
 */
const names = (values: StyleForm['colors']) =>
  values
    .filter(({ able }) => able !== false)
    .map(({ name }) => name)
    .join('、')

/** Each field of a style as it reads. */
export const BASE_INFO_TEXTS: Record<
  Exclude<BaseInfoField, 'name' | 'goodsSn' | 'image' | 'syncIs'>,
  (style: StyleForm) => Text
> = {
  colorList: ({ colors }) => names(colors),
  sizeList: ({ sizes }) => names(sizes),
  sampleSource: ({ header }) => formatterSampleSource(header.sampleSource),
  designSn: ({ header }) => header.designSn,
  supplierSn: ({ header }) => header.supplierSn,
  devTime: ({ header }) => day(header.devTime),
  clientId: ({ header }) => header.clientName,
  customDesignSn: ({ extra }) => extra.customDesignSn,
  blandId: ({ header }) => header.blandName,
  categoryId: ({ header }) => header.categoryName,
  sex: ({ header }) => formatterSex(header.sex),
  year: ({ header }) => formatterYear(header.year, header.yearRanges),
  seasonId: ({ header }) => header.seasonName,
  gramWeight: ({ header }) => header.gramWeight,
  composition: ({ header }) => header.composition,
  rangesId: ({ header }) => header.rangesName,
  designer: ({ header }) => header.designerName,
  patternMakerId: ({ header }) => header.patternMakerName,
  factoryId: ({ header }) => header.factoryName,
  followerId: ({ header }) => header.followerName,
  executeStandardId: ({ header }) => header.executeStandardName,
  securityTypeId: ({ header }) => header.securityTypeName,
  remark: ({ header }) => header.remark,
  // A missing state reads as 停用, just like 0.
  isOnSale: ({ header }) => (header.isOnSale ? '启用' : '停用'),
  reorderOrderInfo: ({ extra }) => extra.reorderOrderInfo || '新款',
  firstOrderCount: ({ extra }) => extra.firstOrderCount,
  firstOrderTime: ({ extra }) => day(extra.firstOrderTime),
  reorderOrderTime: ({ extra }) => day(extra.reorderOrderTime),
}
