/*
 * Keeps delivery addresses and logistics accounts and answers the requests that list, save and
 * delete them. An account points to its address by deliveryInfoId, so deleting an address looks
 * through the accounts first, and reading one account brings its address along. Region and company
 * names are looked up from ids, not taken from the sender: addresses get theirs when saved,
 * logistics rows when read.
 */
import {
  deleteAddress,
  queryAddressList,
  saveAddress,
  type DeliveryAddress,
} from '@/areas/delivery/addresses/addresses.api'
import {
  deleteLogistics,
  getLogistics,
  queryLogisticsCompanyList,
  queryLogisticsList,
  saveLogistics,
  type Logistics,
  type LogisticsNet,
} from '@/areas/delivery/logistics/logistics.api'
import { areaList } from '@/common/divisions'
import { Collection, page, search } from '../collection'
import { refuse, serve } from '../serve'

const nameIn = (names: Record<string, string>, code?: string) => (code ? names[code] : undefined)

/** Names follow from the codes, whatever came along with them. */
function named(address: Omit<DeliveryAddress, 'id'>) {
  const provinceName = nameIn(areaList.province_list, address.provinceId)
  const cityName = nameIn(areaList.city_list, address.cityId)
  const countyName = nameIn(areaList.county_list, address.countyId)
  // A missing or unknown code gives undefined and drops out, so an address without a county reads
  // province-city, with no trailing dash.
  const completeAddress = [provinceName, cityName, countyName].filter(Boolean).join('-')
  return { ...address, provinceName, cityName, countyName, completeAddress }
}

const GATE = {
  provinceId: '440000',
  cityId: '441900',
  countyId: '',
  detailAddress: '怀德社区服装产业园 8 栋',
}
const addresses = new Collection<DeliveryAddress>('地址信息')
for (const [contactName, contactPhone, isDefault] of [
  ['李桂芳', '13926880012', 1],
  ['黄志强', '13926880019', 0],
] as const) {
  addresses.insert(named({ ...GATE, contactName, contactPhone, isDefault, completeAddress: '' }))
}

serve(queryAddressList, ({ body, query }) =>
  page(
    search(
      addresses.all(),
      body.searchKey,
      'contactName',
      'contactPhone',
      'completeAddress',
      'detailAddress',
    ),
    query,
  ),
)
serve(
  saveAddress,
  ({ body: { deliveryInfo } }) => {
    const { id, ...fields } = deliveryInfo
    if (!fields.contactName || !fields.contactPhone || !fields.detailAddress) refuse('请填写完整的地址信息')
    const saved = id ? addresses.update(id, named(fields)) : addresses.insert(named(fields))
    // A saved default takes the flag from the others. The saved address carries isDefault 1 itself
    // by now, so the loop has to skip its own id. Saving a non-default clears nothing, which means
    // that there can be no default at all.
    const others = saved.isDefault ? addresses.where({ isDefault: 1 }) : []
    for (const other of others) if (other.id !== saved.id) addresses.update(other.id, { isDefault: 0 })
    return null
  },
  { right: 'deliveryInfoEdit' },
)
serve(
  deleteAddress,
  ({ query }) => {
    const { id } = addresses.get(query.id)
    // accounts is declared further down; this works because the handler runs on a request, after
    // the module has loaded.
    if (accounts.where({ deliveryInfoId: id }).length) refuse('该地址已被物流使用，不能删除')
    addresses.delete(id)
    return null
  },
  { right: 'deliveryInfoEdit' },
)

/**
 * Ids follow the order of the names, from 1 on, and the seeded accounts refer to them:
 * logisticsCompanyId 2 is the second name. A name put in the middle would shift those accounts to
 * other companies.
 */
const companies = ['顺丰速运', '德邦快递', '中通快递', '圆通速递', '韵达快递', '跨越速运', '京东物流'].map(
  (name, index) => ({ id: index + 1, name }),
)
serve(queryLogisticsCompanyList, ({ body, query }) => page(search(companies, body.searchKey, 'name'), query))

type Account = Logistics & { nets: LogisticsNet[] }

const office = { phone: '13823450018', address: '东莞市虎门镇怀德路 112 号' }
const accounts = new Collection<Account>('物流', [
  {
    id: 1,
    name: '德邦虎门',
    orderOnlineType: 0,
    logisticsCompanyId: 2,
    deliveryInfoId: 1,
    chargeDesc: '月结，满 300 公斤上门取货',
    nets: [
      { id: 1, name: '怀德网点', ...office },
      { id: 2, name: '南栅网点', phone: '', address: '东莞市虎门镇南栅大道 5 号' },
    ],
  },
  {
    id: 2,
    name: '中通电子面单',
    orderOnlineType: 2,
    logisticsCompanyId: 3,
    deliveryInfoId: 1,
    authorization: 1,
    nets: [],
  },
  {
    id: 3,
    name: '顺丰月结',
    orderOnlineType: 3,
    logisticsCompanyId: 1,
    deliveryInfoId: 1,
    payWayName: '寄付月结',
    payWayValue: 3,
    monthAccount: '7551208',
    nets: [],
  },
])

function logisticsRow(account: Readonly<Account>): Logistics {
  // The nets stay out of the row; getLogistics sends them separately as netList.
  const { nets: _, ...row } = account
  const company = companies.find(({ id }) => id === account.logisticsCompanyId)
  return { ...row, logisticsCompanyName: company?.name }
}

serve(queryLogisticsList, ({ body, query }) =>
  page(search(accounts.all(), body.searchKey, 'name').map(logisticsRow), query),
)
serve(getLogistics, ({ query }) => {
  const account = accounts.get(query.id)
  return {
    logisticsInfo: logisticsRow(account),
    netList: account.nets,
    deliveryInfo: addresses.find(account.deliveryInfoId),
  }
})

/**
 * Starts above the ids of the seeded nets. A net sent without an id gets the next number, so the
 * first new one is 101.
 */
let lastNet = 100
serve(
  saveLogistics,
  ({ body: { logisticsInfo, netList } }) => {
    const { id, ...fields } = logisticsInfo
    if (!fields.name) refuse('请输入物流名称')
    // The list sent replaces the stored one whole: a net left out of netList is gone after an
    // update.
    const nets = netList.map(net => ({ ...net, id: net.id ?? ++lastNet }))
    if (id) accounts.update(id, { ...fields, nets })
    else accounts.insert({ ...fields, nets })
    return null
  },
  { right: 'logisticsEdit' },
)
// The comma expression makes the answer null, whatever delete returns.
serve(deleteLogistics, ({ query }) => (accounts.delete(accounts.get(query.id).id), null), {
  right: 'logisticsEdit',
})
