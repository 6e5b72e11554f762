/*
 * Plays the fees of four orders as seed data, through the functions that users' requests reach
 * too. One login enters and submits the fees, and where an answer is given the owner judges them a
 * day later.
 */
import type { ProcessFeeInfo } from '@/areas/production/record/produceOrderSave'
import { feesFor } from '@/areas/production/fees/fees'
import { scene } from '../story'
import { changeFees, feeTemplate, judgeFees, submitFees } from './fees'
import { orders, sumNumber } from './orders'

// Changes the template in place, so it relies on feeTemplate handing out the stored object.
scene(-90, 'owner', () => void feeTemplate().processList.push({ name: '加工费', price: 0 }))

type Fee = [name: string, price: number]

/** What a factory asks for an order, and what the owner said to it. */
function asked(
  day: number,
  sn: string,
  fees: Fee[],
  info: ProcessFeeInfo,
  agreed?: boolean,
  remark?: string,
) {
  scene(day, 'zhoumin', () => {
    const prices = fees.map(([name, price]) => ({ name, price }))
    // Fees are worked out for the pieces of the order, so the order must exist by then. They are
    // stored before submitFees, which reads them from the order and refuses an empty list.
    const processList = feesFor(prices, sumNumber(orders.bySn(sn)))
    changeFees(sn, { processList, processFeeInfo: info })
    submitFees(sn)
  })
  // False is a refusal, while undefined means no answer yet: the last order below stays waiting
  // for its audit.
  if (agreed !== undefined) scene(day + 1, 'owner', () => judgeFees(sn, agreed, { remark }))
}

const WASHED = { factoryLeaderName: '陈永发', remark: '含洗水，返洗不另计' }
asked(-38, 'SC260315', [['加工费', 16.8]], { factoryLeaderName: '刘小雅' }, true)
asked(
  -27,
  'SC260305',
  [
    ['车缝', 14.2],
    ['后整', 0.8],
  ],
  WASHED,
  true,
)
asked(-19, 'SC260312', [['加工费', 21]], { factoryLeaderName: '刘小雅' }, false, '网纱裙工价偏高，请重新核价')
asked(-1, 'SC260318', [['加工费', 8.5]], { factoryLeaderName: '陈永发' })
