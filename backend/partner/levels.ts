/*
 * Keeps the supplier levels and serves their list and edits, the latter under one right.
 */
import {
  addSupplierLevel,
  deleteSupplierLevel,
  querySupplierLevelList,
  updateSupplierLevel,
  type SupplierLevel,
} from '@/areas/partner/levels/levels.api'
import { Dictionary } from '../dictionaries/Dictionary'
import { serve } from '../serve'
import { suppliers } from './suppliers'

/**
 * The order gives ids 1 to 3 and the shown orders 10, 20 and 30. The supplier seed relies on these
 * ids.
 */
const seed = { A级: '交期准，可以先做货后结款', B级: '交期偶有延误', C级: '只接急单，现款现结' }

export const supplierLevels = new Dictionary<SupplierLevel>(
  '供应商等级',
  Object.entries(seed).map(([name, remark], index) => ({
    id: index + 1,
    name,
    remark,
    showOrder: 10 * (index + 1),
  })),
)
// `suppliers` is read inside the callback only, because the two modules import each other.
supplierLevels.usedBy('供应商', ({ id: levelId }) => suppliers.where({ levelId }).length > 0)

const right = 'supplierLevelEdit'
serve(querySupplierLevelList, ({ body }) => supplierLevels.list(body.name, body))
serve(addSupplierLevel, ({ body }) => supplierLevels.insert(body).id, { right })
serve(updateSupplierLevel, ({ body }) => supplierLevels.update(body.id, body).id, { right })
serve(deleteSupplierLevel, ({ query }) => supplierLevels.delete(query.id), { right })
