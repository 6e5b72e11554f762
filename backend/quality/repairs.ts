import { finishTicketRepair, getOrderDefaultTabCount } from '@/areas/quality'
import { refuse, serve } from '../serve'

serve(getOrderDefaultTabCount, () => ({ sumRepairOrder: 0 }))
serve(finishTicketRepair, () => refuse('该工序没有待修复的次品'))
