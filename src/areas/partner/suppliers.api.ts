/** Whom the factory buys material from, or sends work to, or both. */
export interface Supplier {
  id: number
  supplierName: string
  /** "0" sells material, "1" is a processing factory, "0,1" both. */
  supplierType: string
  cellphone?: string
  provinceId?: number
  cityId?: number
  countyId?: number
  /** 1 enabled, 0 disabled. */
  status: number
  showOrder?: number
  remark?: string
}
