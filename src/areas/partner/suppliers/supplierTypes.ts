import type { Supplier } from './suppliers.api'

/** What a supplier does for the factory; one may do both. */
export const SUPPLIER_TYPE = [
  { code: '0', name: '物料供应商' },
  { code: '1', name: '加工厂' },
] as const

const codesOf = ({ supplierType }: Partial<Pick<Supplier, 'supplierType'>>) =>
  (supplierType ?? '').split(',').filter(Boolean)

export function supplierTypeNames(supplier: Partial<Pick<Supplier, 'supplierType'>>) {
  const codes = codesOf(supplier)
  return SUPPLIER_TYPE.filter(({ code }) => codes.includes(code)).map(({ name }) => name)
}
