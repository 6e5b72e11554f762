import { goodsStock } from '../books/books'
import { nextSn } from '../books/Documents'
import { scene } from '../story'
import { postCounts } from '../warehouses/stockCheck'
import { goodsCounts } from './stockChecks'
import { skusOf, styles } from './styles'

/** Middle sizes sell best, so most was made of them. */
const SHARE = [0.3, 0.7, 1, 0.9, 0.5, 0.3]

/** Pieces of every SKU; `pieces` is what a common style has in its best size. */
function stocked(pieces: number) {
  // New styles are still being made, and a few are sold out.
  const stockedStyles = styles.all().filter(({ id }) => id % 7 !== 3)
  return stockedStyles.flatMap(({ id }) => {
    const own = skusOf(id)
    const sizeIds = [...new Set(own.map(({ sizeId }) => sizeId))]
    const depth = Math.min(1, 24 / own.length)
    return own.map(sku => {
      const share = SHARE[sizeIds.indexOf(sku.sizeId) % SHARE.length] ?? 0
      return { skuId: sku.id, number: Math.round(depth * (pieces * share + ((sku.id * 7) % 11))) }
    })
  })
}

const START = -90

scene(START, 'huangzhiqiang', () => postCounts(goodsStock, nextSn('CPPD'), 2, stocked(86)), 'CPPD260301')
scene(START, 'huangzhiqiang', () => postCounts(goodsStock, nextSn('CPPD'), 6, stocked(34)), 'CPPD260302')
scene(START, 'owner', () => {
  // The stall's stock comes from the linked system.
  const fromStall = { sn: 'stall:24', storehouseId: 24, businessSn: '', businessItemName: '进销存同步' }
  for (const line of stocked(18)) goodsStock.add(Object.assign(line, fromStall))
})

/** CPPD260331, under way: one style half counted, another found gone. */
scene(-1, 'huangzhiqiang', () => {
  const [half = [], gone = []] = [2, 6].map(skusOf)
  half.slice(0, 9).forEach(({ id }, index) => goodsCounts.keep(1, id, 20 + index))
  gone.forEach(({ id }) => goodsCounts.keep(1, id, 0))
})
