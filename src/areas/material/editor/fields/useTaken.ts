import { reactive, type Ref } from 'vue'
import { RequestError } from '@/api/client'
import {
  checkoutMaterialBarcode,
  checkoutMaterialSkuBarcode,
  checkoutMaterialSn,
} from '../../records/saving.api'
import type { MaterialDraft } from '../materialDraft'
import type { SkuRow } from '../skus/skuRows'

const MESSAGES = { sn: '货号已被占用，请更换', barcode: '条码已被占用，请更换' }

/** Nothing when the server does not say; it will refuse a second one in the end. */
async function answerTo(question: Promise<{ data: boolean | null }>) {
  try {
    return Boolean((await question).data)
  } catch (error) {
    if (!(error instanceof RequestError)) throw error
    console.warn('A number could not be checked', error)
    return undefined
  }
}

/** Whether another material or SKU has a number or barcode already: asked as soon as it is entered. */
export function useTaken(material: MaterialDraft, skus: Ref<SkuRow[]>) {
  const messages = reactive({ sn: '', barcode: '' })

  function ask(field: 'sn' | 'barcode', entered: string) {
    const { id } = material
    if (field === 'sn') return answerTo(checkoutMaterialSn({ query: { materialSn: entered, id } }))
    if (skus.value.some(({ barcode }) => barcode === entered)) return true
    return answerTo(checkoutMaterialBarcode({ query: { barcode: entered, id } }))
  }

  async function check(field: 'sn' | 'barcode') {
    const entered = material[field]
    const isTaken = entered ? await ask(field, entered) : false
    // Meanwhile something else may stand there.
    if (isTaken !== undefined && material[field] === entered) messages[field] = isTaken ? MESSAGES[field] : ''
  }

  async function checkSku(sku: SkuRow) {
    const { barcode, id } = sku
    const isKnown =
      barcode === material.barcode || skus.value.some(other => other !== sku && other.barcode === barcode)
    sku.isTaken = barcode !== '' && isKnown
    if (!barcode || isKnown) return
    const isTaken = await answerTo(checkoutMaterialSkuBarcode({ query: { barcode, id } }))
    if (isTaken && sku.barcode === barcode) sku.isTaken = true
  }

  /** A barcode that one SKU or the material lets go of may be that of another. */
  const checkBarcodes = (edited?: SkuRow) =>
    Promise.all([
      (!edited || messages.barcode) && check('barcode'),
      ...skus.value.filter(sku => sku === edited || sku.isTaken).map(checkSku),
    ])

  const underWay = new Set<Promise<unknown>>()
  async function track(work: Promise<unknown>) {
    underWay.add(work)
    await work.finally(() => underWay.delete(work))
  }

  return {
    /** Under their fields. */
    messages,
    check: (field: 'sn' | 'barcode') => track(field === 'sn' ? check(field) : checkBarcodes()),
    checkSku: (sku: SkuRow) => track(checkBarcodes(sku)),
    /** Resolves once everything that was asked is answered. */
    answered: () => Promise.all(underWay),
  }
}
