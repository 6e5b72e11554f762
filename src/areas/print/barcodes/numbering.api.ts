import { command, endpoint } from '@/api/endpoint'

/** How the company's bar codes are numbered. */
export interface BarcodeNumberingConfig {
  /** 1 on, 0 off; of goods. */
  status?: number
  /** The same of materials. */
  state?: number
  barcodeType: string
  /** 1 whole styles or materials, 2 SKUs. */
  barcodeItem: number
  /** The first 8 digits of each code, without leading zeros. */
  factoryCode: number | null
  /** The 4 digits after them begin here. */
  startCode: number | null
}

const quiet = { always: { hideLoading: true } }

const numbering = (path: string) => ({
  read: endpoint<BarcodeNumberingConfig, object>(`${path}/getBarcodeConfig`, { ...quiet, optional: true }),
  save: command<BarcodeNumberingConfig>(`${path}/saveOrUpdateBarcodeConfig`, quiet),
  /** Gives a code to whatever has none. */
  generate: endpoint<{ totalCount: number }, object>(`${path}/autoAddBarcode`, { ...quiet, changes: true }),
})

export const goodsNumbering = numbering('system/barcodeConfig')
export const materialNumbering = numbering('system/barcodeConfig/material')
