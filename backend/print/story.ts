/*
 * Plays a few print jobs as seed data: each row becomes a scene on its day, under its login, and
 * ends in a call of send.
 */
import type { PrintRequest } from '@/areas/print/printing.api'
import { PRINT_TYPES, type PrintType } from '@/common/printTypes'
import { scene } from '../story'
import { send } from './jobs'
import { printers } from './printers'

/** By day, who printed what on which printer. */
const prints: [day: number, login: string, printerId: number, PrintType, Partial<PrintRequest>][] = [
  [-2, 'tanghaiyan', 2, 'PAYMENT', { orderSn: 'FK260331', id: 18 }],
  [-1, 'zhaoguodong', 1, 'ED_TICKET', { id: 1, bundleSnList: [1, 2, 3] }],
  [-1, 'huangzhiqiang', 3, 'GOOD_BAR_CODE', { goodsList: [{ goodsId: 24, times: 60 }] }],
  [0, 'tanghaiyan', 4, 'PAYMENT', { orderSn: 'SK260331', id: 24 }],
]

for (const [day, login, printerId, type, asked] of prints) {
  scene(day, login, () => {
    // The printer is looked up when the scene runs, and send gets its whole record, not the id.
    send({ ...asked, orderType: PRINT_TYPES[type], printers: [printers.get(printerId)] })
  })
}
