/*
 * Holds the linked system's supplier list and shows which of our suppliers each entry is tied to.
 */
import { queryIsSupplierList, type InventorySystemSupplier } from '@/areas/partner/suppliers/suppliers.api'
import { Collection, search } from '../collection'
import { serve } from '../serve'
import { suppliers } from './suppliers'

/** Whom the linked inventory system knows. */
export const isSuppliers = new Collection<Omit<InventorySystemSupplier, 'scmSupplierId'>>(
  '进销存供应商',
  ['恒发制衣', '永盛纺织（档口）', '海宁绸布行', '虎门永利', '中大布匹市场陈记', '诚信包装材料'].map(
    (supplierName, index) => ({ id: 9001 + index, supplierName }),
  ),
)

// The link is stored on our side as `isSupplierId`, so it is searched backwards here; 0 means that
// none is linked.
serve(queryIsSupplierList, ({ body }) =>
  search(isSuppliers.all(), body.supplierName, 'supplierName').map(row => ({
    ...row,
    scmSupplierId: suppliers.where({ isSupplierId: row.id })[0]?.id ?? 0,
  })),
)
