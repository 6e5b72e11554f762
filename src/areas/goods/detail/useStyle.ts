import { shallowRef } from 'vue'
import { orNothing } from '@/api/orNothing'
import { loadAttributeDefinitions } from '../attributes/attributeDefinitions'
import type { GoodsRecord } from '../record/goodsRecord'
import { loadStyle, type StyleForm } from '../record/styleForm'
import type { StoredProduceInfo } from './goodsStock.api'

interface Calls {
  record: () => Promise<{ data: GoodsRecord }>
  stock: () => Promise<{ data: Partial<StoredProduceInfo> }>
}

/** One style to be looked at, with what there is of it. */
export function useStyle(calls: Calls) {
  const record = shallowRef<GoodsRecord>()
  const form = shallowRef<StyleForm>()
  /** Absent when it has failed to come: that is not to be taken for an empty stock. */
  const info = shallowRef<Partial<StoredProduceInfo>>()

  async function loadStock() {
    // The style itself can be read without its stock.
    info.value = (await orNothing(() => calls.stock())) ?? info.value
  }

  async function load() {
    const [{ data }, definitions] = await Promise.all([
      calls.record(),
      loadAttributeDefinitions(),
      loadStock(),
    ])
    record.value = data
    form.value = { ...loadStyle(data), definitions }
  }

  /** The nodes and their audit as they are now; all else stays. */
  async function renewNodes() {
    const { goodsWorkProcessVOList, workProcessAuditInfo } = (await calls.record()).data
    if (record.value) record.value = { ...record.value, goodsWorkProcessVOList, workProcessAuditInfo }
  }

  return { record, form, info, load, loadStock, renewNodes }
}
