/*
 * Sets up the picker of plans, which searches them on the server and describes each in two lines
 * of text.
 */
import type { ListedDictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { queryGoodsPlanList, type GoodsPlanRecord } from './goodsPlans.api'

/**
 * '2024.5' becomes 2024下半年, as parseInt drops the fraction; a missing year stays empty.
 */
function halfYear(year = '') {
  return year && `${parseInt(year)}${year.includes('.5') ? '下' : '上'}半年`
}

const plans: ListedDictionary<GoodsPlanRecord> = {
  noun: '企划',
  calls: {
    queryList: ({ body, ...call }) =>
      queryGoodsPlanList({ ...call, body: { searchKey: body.name || undefined } }),
  },
  note: ({ brandName = '', year, seasonName = '', rangesName = '' }) =>
    `品牌：${brandName}　年份：${halfYear(year)}\n季节：${seasonName}　波段：${rangesName}`,
}

export const GoodsPlanPicker = dictionaryPicker(plans)
