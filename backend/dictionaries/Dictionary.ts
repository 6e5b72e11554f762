import type { Paging } from '@/api/reply'
import type { PermissionKey } from '@/common/permissions'
import type { Entry } from '@/kit/dictionary/dictionary'
import type { DictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'
import { Collection, inShownOrder, page, search } from '../collection'
import { refuse, serve } from '../serve'

/** Named records: no two of one name, and none deleted that something still uses. */
export class Dictionary<Row extends { id: number; showOrder?: number | string }> extends Collection<Row> {
  private readonly users: [name: string, uses: (row: Row) => boolean][] = []

  constructor(
    noun: string,
    seed?: Row[],
    isBuiltIn?: (row: Row) => boolean,
    /** Where a record keeps its name, such as the `clientName` of clients. */
    private readonly nameField = 'name' as keyof Row,
  ) {
    super(noun, seed, isBuiltIn)
  }

  /** `seasons.usedBy('商品', ({ id }) => goods.all().some(({ seasonId }) => seasonId === id))` */
  usedBy(name: string, uses: (row: Row) => boolean) {
    this.users.push([name, uses])
  }

  private checkName(fields: Partial<Row>, id?: number) {
    const name = fields[this.nameField]
    if (!String(name ?? '').trim()) refuse(`${this.noun}名称不能为空`)
    this.refuseTwin(this.nameField, name, `${this.noun}名称`, id)
  }

  list(text: string | undefined, paging: Paging) {
    return page(inShownOrder(search(this.all(), text, this.nameField)), paging)
  }

  override insert(fields: Omit<Row, 'id'>) {
    this.checkName(fields as Partial<Row>)
    return super.insert(fields)
  }

  override update(id: number | undefined, fields: Partial<Row>) {
    this.checkName(fields, id)
    return super.update(id, fields)
  }

  override delete(id: number | undefined) {
    const row = this.get(id)
    const user = this.users.find(([, uses]) => uses(row))
    if (user) refuse(`${this.noun}「${String(row[this.nameField])}」已被${user[0]}使用，不能删除`)
    super.delete(row.id)
  }
}

/** Seeds name what they belong to. */
export const idOf = (records: { where(match: { name: string }): { id: number }[] }, name: string) =>
  records.where({ name })[0]?.id ?? 0

/** Ids of a record of a tree and of all below it. */
export const branchOf = (tree: { all(): { id: number; pid: number }[] }, id: number): number[] => [
  id,
  ...tree
    .all()
    .filter(({ pid }) => pid === id)
    .flatMap(below => branchOf(tree, below.id)),
]

export function serveDictionary<Row extends Entry>(
  endpoints: DictionaryEndpoints<Row>,
  records: Dictionary<Row>,
  right: PermissionKey,
) {
  // Everybody chooses from the list.
  serve(endpoints.queryList, ({ body, query }) => records.list(body.name, query))
  serve(endpoints.insert, ({ body }) => records.insert(body).id, { right })
  serve(endpoints.update, ({ body }) => records.update(body.id, body).id, { right })
  serve(
    endpoints.delete,
    ({ body }) => {
      records.delete(body.id)
      return null
    },
    { right },
  )
}
