import { PICK_ORDER_TYPE } from '@/common/states/documentStates'
import { materialRecords } from '../books/books'
import type { DocumentKind } from '../books/testing'
import { revoke, submit } from './pickings'

const picking = (orderType: number): DocumentKind => ({
  records: materialRecords,
  submit: lines =>
    submit({
      pickOrder: {
        orderType,
        businessSn: 'SC260306',
        storehouseId: 1,
        businessTime: new Date(0),
        remark: '',
      },
      pickOrderDtList: lines.map(({ skuId: materialSkuId, number }) => ({
        materialId: 0,
        materialSkuId,
        number,
      })),
      attachmentList: [],
      isDirectOutOrIn: 0,
    }),
  revoke,
})

export const MATERIAL_KINDS = [picking(PICK_ORDER_TYPE.PICK), picking(PICK_ORDER_TYPE.RETURN)]
