import type { Supplier } from './suppliers.api'

/** As lists and pickers hand it on: whole, with its name where every record has it. */
export type NamedSupplier = Supplier & { name: string }

/** A whole row when it was picked; a document may know no more than id and name. */
export type ChosenSupplier = Pick<NamedSupplier, 'id' | 'name'> & Partial<Supplier>

/** Those that a document asks for: processing factories, or sellers of material. */
export type SupplierOffer = 'factory' | 'material'
