/*
 * Lists the columns by which orders can be sorted, each with its key and the label to show.
 */
import type { SortColumn } from '@/kit/widgets/search/sort'

/**
 * useOrderList starts with stateSort and sends contractTime in place of contractDay, so renaming
 * either key here means changing it there too.
 */
export const ORDER_SORTS: SortColumn[] = [
  { key: 'stateSort', value: '默认排序' },
  { key: 'createTime', value: '创建时间' },
  { key: 'updateTime', value: '更新时间' },
  { key: 'remainDeliveryTime', value: '剩余交货天数' },
  { key: 'contractTime', value: '合同日期' },
  { key: 'contractDay', value: '合同剩余日期' },
  { key: 'deliveryTime', value: '计划交货日期' },
  { key: 'goodsName', value: '名称' },
  { key: 'goodsSn', value: '货号' },
  { key: 'orderType', value: '订单类型' },
  { key: 'sumNumber', value: '下单数' },
  { key: 'departmentId', value: '生产部门' },
  { key: 'supplierId', value: '加工厂' },
  { key: 'clientId', value: '客户' },
  { key: 'goodsBlandId', value: '品牌' },
  { key: 'followerId', value: '跟单员' },
]
