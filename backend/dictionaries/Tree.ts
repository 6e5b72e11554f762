import type { Category } from '@/kit/tree/category'
import { inShownOrder, search } from '../collection'
import { refuse } from '../serve'
import { branchOf, Dictionary } from './Dictionary'

const MAX_LEVEL = 8

/** Categories below each other. */
export class Tree<Row extends Category> extends Dictionary<Row> {
  constructor(noun: string, seed?: Row[]) {
    super(noun, seed)
    this.usedBy('下级分类', ({ id }) => this.childrenOf(id).length > 0)
  }

  private childrenOf(id: number) {
    return this.all().filter(({ pid }) => pid === id)
  }

  private heightOf(id: number): number {
    return 1 + Math.max(0, ...this.childrenOf(id).map(child => this.heightOf(child.id)))
  }

  /** Those of this name, each with all above it: without them no tree would show it. */
  found(name: string | undefined) {
    const ids = new Set(search(this.all(), name, 'name').flatMap(({ id }) => this.pathOf(id)))
    return inShownOrder(this.all().filter(({ id }) => ids.has(id)))
  }

  private pathOf(id: number): number[] {
    const category = this.find(id)
    return category ? [id, ...this.pathOf(category.pid)] : []
  }

  private refuseDepth(pid: number, height: number) {
    if (pid) this.get(pid)
    if (this.pathOf(pid).length + height > MAX_LEVEL) refuse('分类最多八级，请选择更上级的分类')
  }

  override insert(fields: Omit<Row, 'id'>) {
    this.refuseDepth(fields.pid, 1)
    return super.insert(fields)
  }

  /** With the flag it may take a place below one of its own branch: the two change places. */
  change(id: number, fields: Omit<Row, 'id'>, exchangeFlag?: 0 | 1) {
    const { pid } = fields
    const category = this.get(id)
    if (id === pid) refuse('上级分类不能是分类自身')
    if (!branchOf(this, id).includes(pid)) this.refuseDepth(pid, this.heightOf(id))
    else if (!exchangeFlag) refuse('上级分类不能是其下级分类')
    // What lay below moves up first.
    else this.put({ ...this.get(pid), pid: category.pid })
    return this.update(id, fields as unknown as Partial<Row>)
  }
}
