/*
 * Lists the questions of the order defaults with the answers each one offers, and derives the type
 * of those defaults from the same list. The value, not the text, is what counts: '上一次选择' is 0,
 * true or false depending on the question.
 */
import type { CompanySwitches } from '@/store/companySwitches'

/** What a new production order starts with. */
export const placeOrderRules = [
  {
    key: 'defaultProdType',
    label: '默认生产类型',
    actions: [
      { text: '上一次选择', value: 0 },
      { text: '委外加工（全工序外发）', value: 3 },
      { text: '单工序外发', value: 2 },
      { text: '自主生产', value: 1 },
      { text: '成品采购', value: 4 },
    ],
  },
  {
    key: 'defaultStoreInStorehouse',
    label: '默认入库仓库',
    actions: [
      { text: '空', value: false },
      { text: '上一次选择', value: true },
    ],
  },
  {
    key: 'materialStoreHouseStrategy',
    label: '物料仓库',
    remark: '「加工厂仓库」表示在下生产单的时候，如果选择了加工厂，则物料仓库默认为加工厂仓库',
    actions: [
      { text: '上一次选择', value: false },
      { text: '加工厂仓库', value: true },
    ],
  },
] as const

/**
 * `as const` keeps the keys literal, so this picks exactly the settings listed above. An added
 * rule joins the type by itself, provided its key exists in CompanySwitches.
 */
export type PlaceOrderDefaults = Pick<CompanySwitches, (typeof placeOrderRules)[number]['key']>
