import { getWorkProcessWaitRepairCount } from '@/areas/quality'
import { Collection } from '../collection'
import { serve } from '../serve'

/** Work processes of repair orders, with the pieces that came back and those that are mended. */
const repairs = new Collection('返修', [
  { id: 1, ordersSn: 'FX260305', workProcess: '上领', number: 12, repaired: 12 },
  { id: 2, ordersSn: 'FX260305', workProcess: '埋夹', number: 8, repaired: 3 },
  { id: 3, ordersSn: 'FX260308', workProcess: '锁边', number: 20, repaired: 0 },
  { id: 4, ordersSn: 'FX260309', workProcess: '钉钮', number: 6, repaired: 0 },
])

serve(getWorkProcessWaitRepairCount, () => ({
  repairWorkProcessWaitRepairNumber: repairs.all().filter(({ number, repaired }) => repaired < number).length,
}))
