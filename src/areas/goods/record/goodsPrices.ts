import type { PermissionKey } from '@/common/permissions'
import type { GoodsPrices } from './goodsRecord'

interface ShownPrice {
  price: keyof GoodsPrices
  label: string
  /** Who lacks it does not see the price. */
  right: PermissionKey
}

/** Only who sees the costs of materials saves them. */
export const COST_PRICES = [
  'costPrice',
  'tradePrice',
  'retailPriceArea',
] as const satisfies (keyof GoodsPrices)[]

export const GOODS_PRICES: ShownPrice[] = [
  { price: 'tagPrice', label: '吊牌价', right: 'goodsTagPriceGet' },
  { price: 'retailPriceFactory', label: '建议零售价', right: 'goodsRetailPriceGet' },
  { price: 'costPrice', label: '成本价', right: 'goodsCostPriceGet' },
  { price: 'tradePrice', label: '批发价', right: 'goodsTradePriceGet' },
  { price: 'retailPriceArea', label: '零售价', right: 'goodsRetailPriceAreaGet' },
]
