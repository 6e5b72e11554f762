import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { fixedList } from '@/kit/dictionary/fixedList'
import { queryLogisticsCompanyList, type Logistics } from './logistics.api'

/** Where accounts for electronic waybills are opened and authorised. */
export const WAYBILL_PLATFORM = import.meta.env.VITE_WAYBILL_PLATFORM ?? ''

const ORDINARY = 0
const CAINIAO = 2
export const WAYBILLS = { ORDINARY, CAINIAO } as const

/** Whatever is not known is an account with SF Express. */
export const waybillName = ({ orderOnlineType }: Pick<Logistics, 'orderOnlineType'>) =>
  ({ [ORDINARY]: '普通快递单', [CAINIAO]: '菜鸟电子面单' })[orderOnlineType] ?? '顺丰电子面单'

export const CompanyPicker = dictionaryPicker({
  noun: '快递公司',
  keepsChoice: true,
  calls: {
    queryList: ({ body: { name: searchKey }, ...call }) =>
      queryLogisticsCompanyList({ ...call, body: { searchKey } }),
  },
})

/** The choices of an account for electronic waybills, which nobody keeps: ids are what is sent. */
const choices = (noun: string, search: string, ...names: string[]) =>
  dictionaryPicker({
    ...fixedList(noun, () => names.map((name, index) => ({ id: index + 1, name })), { search }),
    keepsChoice: true,
  })

export const OrderAddressPicker = choices(
  '订购地址',
  '搜索地址名称',
  '虎门怀德网点',
  '虎门南栅网点',
  '厚街网点',
)
export const TemplatePicker = choices(
  '模板规格',
  '搜索模板规格',
  '快递标准单（100mm*180mm）',
  '快递-连面单（76mm*136mm）',
)
export const PayWayPicker = choices('付款方式', '搜索付款方式', '寄付现结', '到付', '寄付月结', '第三方付')

/** Ways to pay for which there must be a monthly account. */
export const isPaidMonthly = ({ payWayName }: Pick<Logistics, 'payWayName'>) =>
  payWayName === '寄付月结' || payWayName === '第三方付'
