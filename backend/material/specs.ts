/*
 * Holds the specs of materials in three collections that refer to each other by id: a group names
 * its spec, and a value names its group. All three are filled from one small table, and the two
 * readers below walk from a spec down to its values.
 */
import type { MaterialSpec, MaterialSpecValue } from '@/areas/material/specs/specs.api'
import { Collection, inShownOrder } from '../collection'
import { Dictionary } from '../dictionaries/Dictionary'

const specSeed = { 长度: '20cm 30cm 45cm 60cm', 直径: '11mm 15mm 18mm', 箱型: '大 小' }

const seeds = Object.entries(specSeed).map(([name, values], index) => ({ id: index + 1, name, values }))

export const materialSpecs = new Dictionary<MaterialSpec>(
  '物料规格',
  seeds.map(({ id, name }) => ({ id, name, showOrder: 100, isDefault: 0 })),
)

export const specGroups = new Collection<{ id: number; propertyNameId: number; name: string }>(
  '规格分组',
  seeds.map(({ id }) => ({ id, propertyNameId: id, name: '常用' })),
)

/**
 * The ids of different specs stay apart for up to 100 values each: the second spec, 直径, has id 2,
 * so its three values get 201, 202 and 203.
 */
export const specValues = new Collection<MaterialSpecValue>(
  '规格值',
  seeds.flatMap(({ id, values }) =>
    values.split(' ').map((value, place) => ({
      id: id * 100 + place + 1,
      value,
      propertyValueGroupId: id,
      isDefault: 0,
      state: 1,
      showOrder: place + 1,
    })),
  ),
)

/** The groups of a spec with their values. */
export const groupsOf = (propertyNameId: number) =>
  specGroups.where({ propertyNameId }).map(({ id, name }) => ({
    id,
    name,
    propertyValueDTOList: inShownOrder(specValues.where({ propertyValueGroupId: id })),
  }))

/**
 * Sorted within each group, not across the spec: the values of the first group come before those
 * of the second.
 */
export const valuesOf = (propertyNameId: number) =>
  groupsOf(propertyNameId).flatMap(group => group.propertyValueDTOList)
