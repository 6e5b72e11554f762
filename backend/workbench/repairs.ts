import { getWorkProcessWaitRepairCount } from '@/areas/workbench/menus/waitingRepairs.api'
import { serve } from '../serve'

/** Work processes of repair orders, with the pieces that came back and those that are mended. */
const repairs = [
  { ordersSn: 'FX260305', workProcess: '上领', number: 12, repaired: 12 },
  { ordersSn: 'FX260305', workProcess: '埋夹', number: 8, repaired: 3 },
  { ordersSn: 'FX260308', workProcess: '锁边', number: 20, repaired: 0 },
  { ordersSn: 'FX260309', workProcess: '钉钮', number: 6, repaired: 0 },
]

serve(getWorkProcessWaitRepairCount, () => ({
  repairWorkProcessWaitRepairNumber: repairs.filter(({ number, repaired }) => repaired < number).length,
}))
