import type { SupplierOffer } from './chosenSupplier'
import type { Supplier } from './suppliers.api'

/** What a supplier does for the factory; one may do both. */
export const SUPPLIER_TYPE = [
  { code: '0', name: '物料供应商' },
  { code: '1', name: '加工厂' },
] as const

type Typed = Partial<Pick<Supplier, 'supplierType'>>

export const supplierTypeCodes = ({ supplierType }: Typed) => (supplierType ?? '').split(',').filter(Boolean)

export function supplierTypeNames(supplier: Typed) {
  const codes = supplierTypeCodes(supplier)
  return SUPPLIER_TYPE.filter(({ code }) => codes.includes(code)).map(({ name }) => name)
}

export const isFactory = (supplier: Typed) => supplierTypeCodes(supplier).includes('1')

/** Whether a document that asks for this kind may name the supplier. */
export function isOffered(supplier: Supplier, offer?: SupplierOffer) {
  const code = offer && { material: '0', factory: '1' }[offer]
  return supplier.status === 1 && (!code || supplierTypeCodes(supplier).includes(code))
}
