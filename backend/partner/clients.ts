/*
 * Keeps the clients, seeds them and serves their queries and edits. Stored rows hold only the ids
 * of salesman and category; the names are looked up when a row is read, so they follow later
 * renames. Saving and updating both go through `fields`, which checks the contact data and trims
 * the name.
 */
import {
  deleteClient,
  getClient,
  getClientForVO,
  queryClientList,
  saveClient,
  updateClient,
  type Client,
  type ClientQuery,
} from '@/areas/partner/clients/clients.api'
import { between, fits, inShownOrder, page, search } from '../collection'
import { now } from '../company'
import { Dictionary } from '../dictionaries/Dictionary'
import { staff, staffName } from '../organisation/staff'
import { serve } from '../serve'
import { storyDay } from '../story'
import { clientItems } from './clientItems'
import { checkContact } from './contact'

/**
 * These must match the ids that the category seed gets from its order.
 */
const BRAND = 1
const TRADE = 2
const GROUP = 3

/**
 * A row without a state counts as 1.
 */
const seed: [
  name: string,
  cellphone: string,
  item: number,
  loginName: string,
  remark: string,
  state?: number,
][] = [
  ['自有档口', '', TRADE, 'owner', '虎门富民与网店自销'],
  ['杭州云汀里服饰有限公司', '13758120046', BRAND, 'hexiaolin', '女装，每季约 60 款'],
  ['上海素野文化创意有限公司', '13916770381', BRAND, 'zhoumin', '棉麻女装，面料由客户指定'],
  ['厦门小麦田童装有限公司', '13606920158', BRAND, 'hexiaolin', '童装，按 A 类标准检测'],
  ['天津岸北劳保用品有限公司', '13820553917', GROUP, 'zhoumin', '工作服，按合同批次交货'],
  ['苏州衡织针织有限公司', '13962140735', BRAND, 'zhoumin', '2025 年起停止合作', 0],
  ['广州十三行林老板', '13710228864', TRADE, 'zhoumin', '散单，款到发货'],
  ['东莞虎门镇中心小学', '13825751190', GROUP, 'hexiaolin', '班服与亲子服定制'],
]

interface StoredClient extends Client {
  createTime: number
}

/**
 * The salesman is found by login name, so the staff must be filled before this runs; an unknown
 * login leaves the id undefined.
 */
export const clients = new Dictionary<StoredClient>(
  '客户',
  seed.map(([clientName, cellphone, clientItem, loginName, remark, state = 1], index) => ({
    id: index + 1,
    clientName,
    cellphone,
    clientItem,
    salesmanUserId: staff.all().find(member => member.loginName === loginName)?.id,
    state,
    remark,
    showOrder: 100,
    createTime: storyDay(-400),
  })),
  undefined,
  'clientName',
)

const record = (stored: Readonly<StoredClient>): Client => ({
  ...stored,
  salesmanUserName: staffName(stored.salesmanUserId),
})

const isWanted = (query: ClientQuery) => (row: StoredClient) =>
  fits(row, query, 'id', 'clientItem', 'salesmanUserId', 'state') &&
  between(row.createTime, query.createTimeBegin, query.createTimeEnd)

// Filters narrow the rows before the text search over name, cellphone and remark. The category
// name is added before paging, so `page` receives complete rows.
serve(queryClientList, ({ body }) => {
  const wanted = search(
    clients.all().filter(isWanted(body)),
    body.clientName,
    'clientName',
    'cellphone',
    'remark',
  )
  const rows = wanted.map(row => ({ ...record(row), clientItemName: clientItems.find(row.clientItem)?.name }))
  return page(inShownOrder(rows), body)
})
serve(getClient, ({ query }) => record(clients.get(Number(query.id))))
// Takes the exact name, unlike the list's search, and answers null if there is no such client. The
// stored row goes out without the salesman's name.
serve(getClientForVO, ({ body: { clientName } }) => clients.where({ clientName })[0] ?? null)

function fields(body: Omit<Client, 'id'>) {
  checkContact(body)
  return { ...body, clientName: body.clientName.trim() }
}

const right = 'clientEdit'
// `void` drops the stored row, so the reply carries no data.
serve(saveClient, ({ body }) => void clients.insert({ ...fields(body), createTime: now() }), { right })
serve(updateClient, ({ body }) => void clients.update(body.id, fields(body)), { right })
serve(deleteClient, ({ query }) => clients.delete(Number(query.id)), { right })
