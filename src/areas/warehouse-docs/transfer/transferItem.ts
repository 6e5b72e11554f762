import type { TransferKind, TransferredLine } from './transferKind'

/** One SKU of a transfer. */
export interface TransferSku {
  colorName?: string
  /** Its size, or the values of its specs. */
  sizeName?: string
  num?: number
  /** Stock of the two warehouses, before the transfer. */
  callOutNumber?: number
  callInNumber?: number
}

/** A material or a style with what is transferred of it. */
export interface TransferItem {
  id: number
  name: string
  imgUrl?: string
  goodsSn?: string
  materialSn?: string
  skuList: TransferSku[]
}

export function skuName({ colorName, sizeName }: TransferSku) {
  if (!colorName) return ''
  return sizeName && sizeName !== '默认' ? `${colorName}-${sizeName}` : colorName
}

type Stock = ReadonlyMap<number, number>

/** For the cards: materials or styles in the order of their first line, with what the two warehouses hold of them. */
export function transferItems<Line extends TransferredLine>(
  { read, itemOf }: Pick<TransferKind<Line>, 'read' | 'itemOf'>,
  lines: readonly Line[],
  out: Stock,
  into: Stock,
): TransferItem[] {
  const items = new Map<number, TransferItem>()
  for (const line of lines) {
    const { itemId: id, skuId, number: num } = read(line)
    const { colorName, sizeName } = line
    const item = items.get(id) ?? { id, ...itemOf(line), skuList: [] }
    const stocks = { callOutNumber: out.get(skuId), callInNumber: into.get(skuId) }
    item.skuList.push({ colorName, sizeName, num, ...stocks })
    items.set(id, item)
  }
  return [...items.values()]
}
