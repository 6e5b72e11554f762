import { goodsStock } from '../books/books'
import { scene } from '../story'
import { goodsChecks } from './stockChecks'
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

/** All that was found in a warehouse when the books began. */
function opening(storehouseId: number, pieces: number) {
  const whole = { storehouseId, remark: '期初库存' }
  goodsChecks.submit(goodsChecks.write(whole, stocked(pieces)), whole)
}
scene(START, 'huangzhiqiang', () => opening(2, 86), 'CPPD260301')
scene(START, 'huangzhiqiang', () => opening(6, 34), 'CPPD260302')
scene(START, 'owner', () => {
  // The stall's stock comes from the linked system.
  const fromStall = { sn: 'stall:24', storehouseId: 24, businessSn: '', businessItemName: '进销存同步' }
  for (const line of stocked(18)) goodsStock.add(Object.assign(line, fromStall))
})

/** Under way: one style half counted, another found gone. */
scene(
  -1,
  'huangzhiqiang',
  () => {
    const [half = [], gone = []] = [2, 6].map(skusOf)
    goodsChecks.write({ storehouseId: 2, remark: '月度盘点' }, [
      ...half.slice(0, 9).map(({ id: skuId }, index) => ({ skuId, number: 20 + index })),
      ...gone.map(({ id: skuId }) => ({ skuId, number: 0 })),
    ])
  },
  'CPPD260331',
)
