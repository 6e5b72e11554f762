/*
 * Settles the wages of one production order and pays them at once in a single booking, through the
 * same settle and pay that the endpoints use.
 */
import { formatTime, startOfDay } from '@/common/dates'
import { idOf } from '../dictionaries/Dictionary'
import { now } from '../company'
import { accountItems } from '../finance/categories'
import { scene } from '../story'
import { wages } from '../books/books'
import { pay, settle } from './settlements'

// The first order is finished, and everybody who worked on it has his money.
scene(
  -2,
  'tanghaiyan',
  () => {
    const order = { produceOrdersSn: 'SC260303' }
    const settleSn = settle({
      month: formatTime(now(), 'YYYYMM'),
      businessBeginTime: startOfDay(now()),
      businessEndTime: now(),
      workTicketVOList: [order],
    })
    // Reads back the wages just settled. Pay refuses unless outAmount equals their sum, so a
    // change to what was earned on this order needs a new amount below.
    const pieces = wages.rows({ settleSn })
    pay(
      { pieces, items: [] },
      {
        accountId: 2,
        businessItem: idOf(accountItems, '工资'),
        outAmount: 2_248.8,
        businessTime: new Date(now()),
        remark: 'SC260303 计件工资',
        accountRecordCompanyAttachmentList: [],
      },
    )
  },
  'JZ260303 JS260301',
)
