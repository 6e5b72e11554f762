/*
 * Turns a material query into the list of stored materials that meet all its conditions. The
 * costlier conditions, issuing lines, category branch and a production order's needs, are worked
 * out once up front and then tested per material; the text search and the sorting come last.
 */
import type { MaterialQuery } from '@/areas/material/records/materials.api'
import { fits, search } from '../collection'
import { branchOf } from '../dictionaries/Dictionary'
import { isAble, issuing } from '../production/issuing'
import { orders } from '../production/orders'
import { materialCategories } from './classes'
import { materials } from './materials'

/** Materials as a list asks for them, the latest first. */
export function matching(query: MaterialQuery) {
  const {
    searchKey,
    categoryId,
    fabricType,
    remark = '',
    isUnderwayIssue,
    isAbleIssue,
    produceOrdersSn,
  } = query
  // With neither flag set this is falsy and filters nothing, whereas an empty list lets no
  // material through. isAbleIssue narrows the lines to those that can be issued now.
  const waited = (isUnderwayIssue || isAbleIssue) && issuing().filter(line => !isAbleIssue || isAble(line))
  const branch = categoryId && branchOf(materialCategories, categoryId)
  const needed = produceOrdersSn && orders.bySn(produceOrdersSn).content.materialList
  const found = materials
    .all()
    .filter(
      material =>
        fits(material, query, 'id', 'barcode', 'state', 'materialTypeId', 'defaultSupplierId') &&
        [needed, waited].every(
          lines => !lines || lines.some(({ materialId }) => materialId === material.id),
        ) &&
        (!branch || branch.includes(material.categoryId ?? 0)) &&
        (fabricType === undefined || (material.fabricType ?? 0) === fabricType) &&
        (material.remark ?? '').includes(remark),
    )
  return search(found, searchKey, 'name', 'sn', 'barcode', 'supplierSn', 'remark').toSorted(
    (a, b) => b.updateTime - a.updateTime,
  )
}
