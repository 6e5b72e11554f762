/*
 * Keeps the storehouses in a dictionary filled at load, and answers the calls that list, read,
 * change and synchronise them. The seed joins the company's own storehouses, a virtual one for
 * each supplier of type '1', and the first two stalls of the linked inventory system. Reading goes
 * through record, which adds the administrator's name. Updating and deleting go through editable,
 * which refuses the linked and the virtual ones, and what is written passes through fields.
 */
import { syncJushuitanWarehouse, syncKuaimaiWarehouse } from '@/api/company.api'
import { queryStorehouseList, type Storehouse, type StorehouseFilter } from '@/api/defaults.api'
import {
  deleteStorehouse,
  getStorehouse,
  insertStorehouse,
  syncStorehousesFromIs,
  updateStorehouse,
} from '@/areas/basedata/warehouses/storehouses.api'
import { inShownOrder, page, search } from '../collection'
import { Dictionary } from '../dictionaries/Dictionary'
import { staff, staffName } from '../organisation/staff'
import { supplierSeed } from '../partner/supplierSeed'
import { refuse, serve } from '../serve'

interface StoredStorehouse extends Storehouse {
  showOrder: number
  /** The processing factory whose warehouse it is. */
  supplierId?: number
}

/**
 * The login name is turned into a staff id when the seed is built, or 0 if nobody has it; a state
 * left out becomes 1.
 */
const own: [name: string, loginName: string, remark: string, state?: number][] = [
  ['面辅料仓', 'storekeeper', '一楼东侧，面料按卷上架'],
  ['成品仓', 'huangzhiqiang', '二楼，凭出库单提货'],
  ['裁片仓', 'zhaoguodong', '裁床旁，按床次堆放'],
  ['样衣仓', 'zhengjiahui', '版房内，借出需登记'],
  ['次品仓', 'xuwenjing', '待返修与降级处理'],
  ['电商发货仓', 'huangzhiqiang', '每日 16:00 前打包'],
  ['大岭山周转仓', 'storekeeper', '2025 年底退租', 0],
]

/** What the linked inventory system keeps: the stalls and shops where the garments are sold. */
const stalls = ['虎门富民档口', '广州十三行档口', '沙河网批仓', '直播间备货仓']

/**
 * Type 2 is what makes editable refuse a stall later on.
 */
const stall = (name: string) => ({ name, type: 2, state: 1, administratorId: 0, showOrder: 100 })

/**
 * supplierId is the supplier's place in supplierSeed, counted before the others are dropped: if
 * only the first and third are of type '1', the ids are 1 and 3, not 1 and 2.
 */
const seed: Omit<StoredStorehouse, 'id'>[] = [
  ...own.map(([name, loginName, remark, state = 1]) => ({
    name,
    type: 1,
    state,
    administratorId: staff.all().find(member => member.loginName === loginName)?.id ?? 0,
    remark,
    showOrder: 10,
  })),
  ...supplierSeed.flatMap(([name, types], index) =>
    types.includes('1')
      ? {
          name: `${name}加工厂仓库`,
          type: 1,
          isVirtualStorehouse: 1,
          supplierId: index + 1,
          state: 1,
          administratorId: 0,
          showOrder: 100,
        }
      : [],
  ),
  ...stalls.slice(0, 2).map(stall),
]

/**
 * Ids follow the position in the seed, the seven own storehouses taking 1 to 7, so a row put in
 * among them shifts the ids of those after it.
 */
export const storehouses = new Dictionary<StoredStorehouse>(
  '仓库',
  seed.map((row, index) => ({ ...row, id: index + 1 })),
)

const record = (stored: StoredStorehouse): Storehouse => ({
  ...stored,
  administratorName: staffName(stored.administratorId),
})

/**
 * Whatever is not ids, types or name is compared field by field, a field missing from the row
 * counting as 0: asking for isVirtualStorehouse 0 thus finds the own storehouses, which lack it.
 * The name is left to the search in the handler.
 */
function isWanted(filter: StorehouseFilter) {
  const { storehouseIds, types, name: _, ...exact } = filter
  const fields = Object.entries(exact) as [keyof StoredStorehouse, number][]
  return (row: StoredStorehouse) =>
    fields.every(([field, value]) => (row[field] ?? 0) === value) &&
    (storehouseIds?.map(Number).includes(row.id) ?? true) &&
    (types?.includes(row.type ?? 0) ?? true)
}

serve(queryStorehouseList, ({ body, query }) => {
  const rows = search(storehouses.all().filter(isWanted(body)), body.name, 'name')
  return page(inShownOrder(rows).map(record), query)
})
serve(getStorehouse, ({ body }) => record(storehouses.get(body.id)))

/** What is stored of a request, whatever else it holds. */
function fields({ name, state, administratorId, remark, showOrder }: Omit<Storehouse, 'id'>) {
  // An order of '20' is stored as 20; one that is left out or 0 becomes 100.
  return { name: name.trim(), state, administratorId, remark, showOrder: Number(showOrder || 100) }
}

/**
 * Hands the id back so that it can stand inside the call it guards: arguments are evaluated first,
 * so a refusal comes before anything is updated or deleted.
 */
function editable(id: number) {
  const { type, isVirtualStorehouse } = storehouses.get(id)
  if (type === 2) refuse('进销存仓库不支持修改和删除')
  if (isVirtualStorehouse) refuse('加工厂的虚拟仓库不支持修改和删除')
  return id
}

const right = 'storehouseEdit'
serve(insertStorehouse, ({ body }) => void storehouses.insert({ ...fields(body), type: 1 }), { right })
serve(updateStorehouse, ({ body }) => void storehouses.update(editable(body.id), fields(body)), { right })
serve(deleteStorehouse, ({ body }) => storehouses.delete(editable(body.id)), { right })

serve(syncStorehousesFromIs, () => {
  // Names already present are skipped, so repeating the call adds nothing. The first time it adds
  // the two stalls that the seed left out, unless a storehouse has taken such a name.
  const known = new Set(storehouses.all().map(({ name }) => name))
  for (const name of stalls) if (!known.has(name)) storehouses.insert(stall(name))
  return null
})
serve(syncJushuitanWarehouse, () => refuse('公司未授权聚水潭'))
serve(syncKuaimaiWarehouse, () => refuse('公司未授权快麦'))
