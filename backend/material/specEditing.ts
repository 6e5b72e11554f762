/*
 * Serves the specs of materials as a tree of specs, groups and values. Deletions run from the
 * values upwards, and every value passes the check for use by a material SKU, so a value in use
 * keeps its group and its spec standing too. New and changed values go through one common check
 * before they are stored, while a change of their order touches nothing but the order.
 */
import {
  deletePropertyName,
  deletePropertyValue,
  deletePropertyValueGroup,
  getDefaultProperty,
  getProperty,
  insertPropertyName,
  insertPropertyValue,
  insertPropertyValueGroup,
  queryPropertyNameList,
  updatePropertyName,
  updatePropertyValue,
  updatePropertyValueGroup,
  updatePropertyValueShowOrder,
  type MaterialSpecValue,
} from '@/areas/material/specs/specs.api'
import { inShownOrder, search } from '../collection'
import { refuse, serve } from '../serve'
import { materialSkus } from './materials'
import { groupsOf, materialSpecs, specGroups, specValues, valuesOf } from './specs'

// Everybody chooses from the list.
serve(queryPropertyNameList, ({ body }) => inShownOrder(search(materialSpecs.all(), body.searchKey, 'name')))
// The looked up spec is no part of the answer; groupsOf alone would give an empty list for an id
// that no spec has.
serve(getProperty, ({ body }) => {
  materialSpecs.get(body.id)
  return { propertyValueGroupDTOList: groupsOf(body.id) }
})
serve(getDefaultProperty, () =>
  inShownOrder(materialSpecs.where({ isDefault: 1 })).map(spec => ({
    ...spec,
    propertyValueDTOList: valuesOf(spec.id).filter(({ isDefault }) => isDefault),
  })),
)

const right = { right: 'materialPropertyEdit' } as const

/**
 * SKUs refer to a value by its id, so the SKUs of all materials are searched before it goes.
 */
function deleteValue(id: number) {
  const isUsed = materialSkus
    .all()
    .some(sku => sku.materialSkuRelationPropertyDTOList.some(choice => choice.propertyValueId === id))
  if (isUsed) refuse(`规格值「${specValues.get(id).value}」已被物料使用，不能删除`)
  specValues.delete(id)
}

function deleteGroup(id: number) {
  // One by one through deleteValue, so that a refusal comes before the group itself is deleted.
  for (const value of specValues.where({ propertyValueGroupId: id })) deleteValue(value.id)
  specGroups.delete(id)
}

serve(
  insertPropertyName,
  ({ body: { name } }) => materialSpecs.insert({ name, showOrder: 100, isDefault: 0 }).id,
  right,
)
serve(updatePropertyName, ({ body }) => materialSpecs.update(body.id, body).id, right)
serve(
  deletePropertyName,
  ({ body: { id } }) => {
    // Groups go first: a used value in any of them stops the handler while the spec still exists.
    for (const group of specGroups.where({ propertyNameId: id })) deleteGroup(group.id)
    materialSpecs.delete(id)
    return null
  },
  right,
)

serve(insertPropertyValueGroup, ({ body }) => specGroups.insert(body).id, right)
serve(updatePropertyValueGroup, ({ body }) => specGroups.update(body.id, body).id, right)
serve(deletePropertyValueGroup, ({ body }) => (deleteGroup(body.id), null), right)

/** What is stored of a request. */
function fields({ value, propertyValueGroupId, isDefault, state, showOrder }: Omit<MaterialSpecValue, 'id'>) {
  specGroups.get(propertyValueGroupId)
  if (isDefault && !state) refuse('默认规格值不可以停用！')
  // Picked field by field, so whatever else a request carries is not stored.
  return { value, propertyValueGroupId, isDefault, state, showOrder }
}
serve(insertPropertyValue, ({ body }) => specValues.insert(fields(body)).id, right)
serve(updatePropertyValue, ({ body }) => specValues.update(body.id, fields(body)).id, right)
serve(deletePropertyValue, ({ body }) => (deleteValue(body.id), null), right)
serve(
  updatePropertyValueShowOrder,
  ({ body }) => {
    // Each stored value is taken as it is and gets the new place; other fields that were sent with
    // it are ignored.
    for (const { id, showOrder } of body.propertyValueGroupDTO.propertyValueDTOList)
      specValues.put({ ...specValues.get(id), showOrder })
    return null
  },
  right,
)
