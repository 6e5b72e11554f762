import { checkGoodsStoreInRevoking } from './storeInRevoking.api'

/** What to ask before a document is revoked whose goods may have come in. */
export async function mayRevokeStoreIn(businessSn: string, question: string) {
  const { data } = await checkGoodsStoreInRevoking({ query: { businessSn } })
  return data === 1 ? '存在关联的分批入库记录，继续撤销会将分批入库记录同步撤销' : question
}
