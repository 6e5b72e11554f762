import { queryClientList, type Client } from '@/areas/partner/clients.api'
import { Collection, inShownOrder, page, search } from '../collection'
import { staff } from '../organisation/staff'
import { serve } from '../serve'

const seed: [name: string, cellphone: string, loginName: string, remark: string, state?: number][] = [
  ['自有档口', '', 'owner', '虎门富民与网店自销'],
  ['杭州云汀里服饰有限公司', '13758120046', 'hexiaolin', '女装，每季约 60 款'],
  ['上海素野文化创意有限公司', '13916770381', 'zhoumin', '棉麻女装，面料由客户指定'],
  ['厦门小麦田童装有限公司', '13606920158', 'hexiaolin', '童装，按 A 类标准检测'],
  ['天津岸北劳保用品有限公司', '13820553917', 'zhoumin', '工作服，按合同批次交货'],
  ['苏州衡织针织有限公司', '13962140735', 'zhoumin', '2025 年起停止合作', 0],
  ['广州十三行林老板', '13710228864', 'zhoumin', '散单，款到发货'],
  ['东莞虎门镇中心小学', '13825751190', 'hexiaolin', '班服与亲子服定制'],
]

export const clients = new Collection<Client>(
  '客户',
  seed.map(([clientName, cellphone, loginName, remark, state = 1], index) => ({
    id: index + 1,
    clientName,
    cellphone,
    salesmanUserId: staff.all().find(member => member.loginName === loginName)?.id,
    state,
    remark,
    showOrder: 100,
  })),
)

serve(queryClientList, ({ body }) => {
  const found = search(clients.all(), body.clientName, 'clientName', 'cellphone', 'remark')
  const rows = found.map(client => ({
    ...client,
    salesmanUserName: staff.find(client.salesmanUserId)?.name,
  }))
  return page(inShownOrder(rows), body)
})
