/*
 * Turns the sending form into the request that creates an outward order. `SendingChoices` holds
 * what carries over to the next order, `Rest` what belongs to this one, and the chosen nodes and
 * counts come from `useSending`. What travels decides which lists are included.
 */
import type { SettlementAccount, Storehouse } from '@/api/defaults.api'
import type { OrderDeliveryInfo } from '@/areas/delivery'
import type { ChosenSupplier } from '@/areas/partner'
import { sentItems, type UploadItem } from '@/common/attachments'
import { keepDateWithNowTime, startOfDay } from '@/common/dates'
import { OUTWARD_TYPE, type MaterialPieces, type OutwardSave } from '../outward'
import type { Sending } from './useSending'

/** What the next order will probably have too. */
export interface SendingChoices {
  supplier?: ChosenSupplier
  /** Today, unless another day was chosen. */
  businessTime: number | ''
  /**
   * An emptied date is '', which `sendingBody` passes to `startOfDay` as undefined.
   */
  deliveryTime: number | ''
  account?: SettlementAccount
  delivery: OrderDeliveryInfo
  /** The material leaves from here. */
  storehouse?: Storehouse
}

interface Rest {
  materials: readonly MaterialPieces[]
  remark: string
  files: readonly UploadItem[]
}

export function sendingBody(
  ordersSn: string,
  choices: SendingChoices,
  { chosen, travels, outwardType, whole, rows }: Sending,
  { materials, remark, files }: Rest,
): OutwardSave {
  const isWhole = outwardType.value === OUTWARD_TYPE.WHOLE
  // A missing supplier or account is sent as 0 and a missing storehouse as ''. SKU rows go in only
  // if goods travel and are not counted as a whole, and rows without a number are dropped: 5, 0
  // and 3 give two lines.
  return {
    order: {
      deliveryTime: startOfDay(choices.deliveryTime || undefined),
      businessTime: keepDateWithNowTime(choices.businessTime || Date.now()),
      remark,
      produceOrdersSn: ordersSn,
      supplierId: choices.supplier?.id ?? 0,
      accountId: choices.account?.id ?? 0,
      outwardType: outwardType.value,
      ...(isWhole && { outwardNumber: Number(whole.value) }),
      materialOutStorehouseId: choices.storehouse?.id ?? '',
    },
    orderDelivery: choices.delivery,
    workProcessList: chosen.value.map(node => ({ ...node, workProcessId: node.id })),
    attachmentList: sentItems(files),
    ...(travels.value.goods &&
      !isWhole && {
        orderGoodsList: rows.value
          .filter(({ number }) => number)
          .map(({ sizeId = 0, colorId = 0, skuId, number, goodsId = 0 }) => ({
            sizeId,
            colorId,
            skuId,
            number,
            goodsId,
            ordersSn,
          })),
      }),
    ...(travels.value.material && {
      materials: materials.map(({ materialId, materialSkuId, number }) => ({
        materialId,
        materialSkuId,
        number,
      })),
    }),
  }
}
