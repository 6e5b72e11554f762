/*
 * Holds the sections of an order's page in a fixed table and filters it for one order and the
 * current user. A section passes when its right is granted and its condition holds, and a missing
 * right or condition counts as met. Filtering keeps the order of the table.
 */
import type { Component } from 'vue'
import type { PermissionKey } from '@/common/permissions'
import { hasRight } from '@/store/authority'
import CostPanel from '../cost/CostPanel.vue'
import FeeSection from '../fees/FeeSection.vue'
import { PRODUCE_TYPE } from '../record/produceOrder'
import type { ProduceOrderRecord } from '../record/produceOrderRecord'
import { isSample } from './actions/orderMenu'
import OrderBomSection from './bom/OrderBomSection.vue'
import OrderOutwardSection from './OrderOutwardSection.vue'
import OthersSection from './OthersSection.vue'
import SizeSection from './SizeSection.vue'
import TechniqueSection from './TechniqueSection.vue'

interface Section {
  title: string
  /** Takes `order`, and tells when that has to be loaded anew; the page itself places the others. */
  part?: Component
  right?: PermissionKey
  isShown?: (order: ProduceOrderRecord) => boolean
}

/**
 * `as const` keeps each title a literal, from which SectionTitle is derived, and `satisfies`
 * checks the entries without widening them. Their types then differ in which keys exist, so
 * sectionsOf casts them back to Section before it reads `right` and `isShown`.
 */
const SECTIONS = [
  { title: '订单' },
  { title: '物料BOM', part: OrderBomSection, right: 'goodsDataMaterialBaseGet' },
  { title: '进度', right: 'produceWorkProcessGet' },
  { title: '尺寸', part: SizeSection, right: 'goodsDataPartGet' },
  { title: '工艺', part: TechniqueSection, right: 'goodsDataTechniqueGet' },
  {
    title: '委外加工费用',
    part: FeeSection,
    isShown: ({ order }) => order.type === PRODUCE_TYPE.OUTSOURCED,
  },
  {
    title: '产前样审版',
    // A sample order passes at once; another order needs a review that carries an order number.
    isShown: ({ order, produceOrderSampleDTO: review }) =>
      isSample(order) || Boolean(review?.produceOrderSampleVO?.ordersSn),
  },
  {
    title: '外发',
    part: OrderOutwardSection,
    // A missing list and an empty one both hide the section.
    isShown: ({ outWardOrderList: list }) => Boolean(list?.length),
  },
  { title: '成衣成本', part: CostPanel, right: 'goodsCostPriceGet' },
  { title: '其他', part: OthersSection },
] as const satisfies Section[]

export type SectionTitle = (typeof SECTIONS)[number]['title']

/** What the user gets to see of the order. */
export const sectionsOf = (order: ProduceOrderRecord) =>
  (SECTIONS as readonly (Section & { title: SectionTitle })[]).filter(
    ({ right, isShown }) => (!right || hasRight(right)) && (isShown?.(order) ?? true),
  )
