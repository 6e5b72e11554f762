import { showFailToast } from 'vant'
import { SCANNED } from '@/api/orNothing'
import type { PickedSku } from '@/areas/goods'
import { scanCode } from '@/platform/scanner'
import type { Sample, SampleKind } from '../samples/sampleKinds'

/** Reads the code of a SKU, or that of a sample with several; nothing when there is none, which the user is told. */
export async function scanSample(
  kind: SampleKind,
): Promise<{ sample: Sample; sku?: Omit<PickedSku, 'num'> } | undefined> {
  const code = await scanCode('扫码失败')
  if (!code) return undefined
  const found = await kind.findSku(code)
  if (found) return found
  const { data } = await kind.load({ body: { barCode: code }, query: { page: 1, limit: 20 }, ...SCANNED })
  const [sample] = data.list
  if (!sample) showFailToast(`找不到${code}的样衣`)
  return sample && { sample }
}
