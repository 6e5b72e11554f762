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
