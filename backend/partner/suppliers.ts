import type { Supplier } from '@/areas/partner/suppliers.api'
import { Collection } from '../collection'
import { supplierSeed } from './supplierSeed'

export const suppliers = new Collection<Supplier>(
  '供应商',
  supplierSeed.map(([supplierName, supplierType, countyId, remark, status = 1], index) => ({
    id: index + 1,
    supplierName,
    supplierType,
    cellphone: `137${28810046 + index * 6151}`,
    provinceId: Math.floor(countyId / 10_000) * 10_000,
    cityId: Math.floor(countyId / 100) * 100,
    countyId,
    status,
    showOrder: 100,
    remark,
  })),
)
