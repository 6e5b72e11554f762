import { queryDesignPage, type ChosenDesign } from '@/areas/design'
import { queryGoodsList, type ChosenGoods } from '@/areas/goods'
import { LINK_TYPE, type LocationDetail } from './locations.api'

const some = { page: 1, limit: 20 }
/** A code is searched for like a text: 1001 also finds 10012, which may come first. */
const bearing = <Row>(code: string, rows: readonly Row[], numbers: readonly (keyof Row)[]) =>
  rows.find(row => numbers.some(number => row[number] === code)) ?? rows[0]

/** How the table of each kind is drawn, and how a scanned code is looked up. */
export const goodsTable = {
  noun: '商品',
  texts: { name: '商品名称', goodsSn: '商品货号', categoryName: '分类', brandName: '品牌' },
  picture: 'goodsImgUrl',
  async find(searchKey: string): Promise<ChosenGoods | undefined> {
    const { data } = await queryGoodsList({ body: { searchKey }, query: some })
    return bearing(searchKey, data.list, ['barCode', 'goodsSn'])
  },
}
export const designTable = {
  noun: '样衣',
  texts: {
    name: '样衣名称',
    designSn: '设计款号',
    designCategoryName: '分类',
    designBrandName: '品牌',
  },
  picture: 'imgUrl',
  async find(searchKey: string): Promise<ChosenDesign | undefined> {
    const { data } = await queryDesignPage({ body: { isOnSale: 1, searchKey }, query: some })
    return bearing(searchKey, data.list, ['barCode', 'designSn', 'goodsSn'])
  },
}

/** The server names the same things differently here than in the lists that they are picked from. */
export function linkedRows({ goods = [], designs = [] }: LocationDetail) {
  return {
    goods: goods.map(({ imgUrl: goodsImgUrl, blandName: brandName, ...row }): ChosenGoods => {
      return { ...row, goodsImgUrl, brandName }
    }),
    designs: designs.map(
      ({ categoryName: designCategoryName, blandName: designBrandName, ...row }): ChosenDesign => {
        return { ...row, designCategoryName, designBrandName }
      },
    ),
  }
}

export const relationList = (goods: readonly ChosenGoods[], designs: readonly ChosenDesign[]) => [
  ...goods.map(({ id }) => ({ spuId: id, type: LINK_TYPE.GOODS })),
  ...designs.map(({ id }) => ({ spuId: id, type: LINK_TYPE.DESIGN })),
]
