import type { NewMaterialLine } from '@/areas/material'
import { addedLine, documentLine, type DocumentLine } from '../lines/documentLine'
import type { FactoryOrderLine } from './factoryOrders.api'

/** A line of what goes to a factory or comes back from it. */
export interface FactoryLine extends DocumentLine {
  supplierColor: string
  composition: string
  unitName: string
  /** Of a posted document: still to store out and in, and what nobody waits for any more. */
  woutNumber?: number
  winNumber?: number
  terminateOutNumber?: number
  terminateInNumber?: number
}

/** As the server describes it, in a document or among the needs of a production order. */
export function factoryLine(facts: Omit<FactoryOrderLine, 'number'>, number: number): FactoryLine {
  return {
    ...documentLine(facts, number),
    supplierColor: facts.supplierColor || facts.materialSkuSupplierColor || '',
    composition: facts.composition || facts.materialComposition || '',
    unitName: facts.unitName || facts.materialUnit || '',
  }
}

export function savedLine(line: FactoryOrderLine): FactoryLine {
  const { woutNumber, winNumber, terminateOutNumber = 0, terminateInNumber = 0 } = line
  return { ...factoryLine(line, line.number), woutNumber, winNumber, terminateOutNumber, terminateInNumber }
}

export function addedFactoryLine(added: NewMaterialLine): FactoryLine {
  const { supplierColor = '', composition = '', unitName = '' } = added.sku
  return { ...addedLine(added), supplierColor, composition, unitName }
}
