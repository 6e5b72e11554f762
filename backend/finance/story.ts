/*
 * Fills the demo with financial events by calling the same functions that bookings, payments and
 * debts otherwise go through. Each event is a scene with a day, a user, an act and mostly the
 * numbers of its documents. The helpers turn a signed amount into the fields that the called
 * function wants. Some scenes build on others: a revocation names the number of an earlier
 * booking.
 */
import { PAY_WAY } from '@/areas/finance/entries/entries.api'
import { now } from '../company'
import { idOf } from '../dictionaries/Dictionary'
import { scene } from '../story'
import { openWith } from './accounts'
import { keepAccounts, revokeBooking, transfer } from './bookkeeping'
import { accountItems } from './categories'
import { enterDebt } from './debts'
import { pay } from './payments'

const ACCOUNTANT = 'tanghaiyan'
const CASH = 1
const BANK = 2
const ALIPAY = 3
const WECHAT = 4

const bookings = { accountRecordCompanyAttachmentList: [] }
const bills = { accountRecordSupplierAttachmentList: [] }
/**
 * Reads the clock when it is called, so it is called within the act of a scene and not while the
 * scene is being set up.
 */
const as = (item: string, remark = '') => ({
  businessItem: idOf(accountItems, item),
  businessTime: now(),
  remark,
})

/** Below 0 for an expense. */
function booked(day: number, sn: string, accountId: number, amount: number, item: string, remark?: string) {
  scene(
    day,
    ACCOUNTANT,
    () => {
      // Bookings take a Date where payments and transfers take the number, so the time is
      // converted here.
      const { businessTime, ...entry } = as(item, remark)
      // The amount goes positive into one of two fields: -300 becomes an outAmount of 300.
      const side = amount < 0 ? { outAmount: -amount } : { inAmount: amount }
      keepAccounts({ ...bookings, ...entry, businessTime: new Date(businessTime), accountId, ...side })
    },
    sn,
  )
}

/** Below 0 for a receipt. */
function paid(
  day: number,
  sn: string,
  accountId: number,
  supplierId: number,
  realAmount: number,
  item: string,
  discountAmount = 0,
) {
  const act = () => pay({ ...bills, ...as(item), accountId, supplierId, realAmount, discountAmount })
  scene(day, ACCOUNTANT, act, sn)
}

// The accounts are opened long before the earliest other scene, which is on day -24.
scene(-90, ACCOUNTANT, () => {
  openWith(CASH, 20_000)
  openWith(BANK, 500_000)
  openWith(ALIPAY, 60_000)
  openWith(WECHAT, 8_000)
})

paid(-2, 'FK260301', BANK, 19, 8_000, '面辅料货款')
paid(-2, 'FK260302', BANK, 20, 10_000, '面辅料货款')
paid(-2, 'FK260303', BANK, 2, 8_000, '外发加工费')
paid(-2, 'FK260304', BANK, 17, 5_000, '面辅料货款')
booked(-2, 'JZ260301', BANK, 29_120, '客户回款', '云汀里 吊带缎面连衣裙 448件')
booked(-2, 'JZ260302', BANK, -300, '运费', '云汀里 吊带缎面连衣裙')

booked(-24, 'JZ260331', ALIPAY, -12_600, '厂房租金', '第三季度')
booked(-20, 'JZ260332', ALIPAY, -3_418.65, '水电费', '工业用电，含二楼裁床与后整车间空调，附供电局电费单')
scene(
  -16,
  ACCOUNTANT,
  () => transfer({ fromAccountId: ALIPAY, toAccountId: CASH, amount: 5_000, ...as('账户互转', '备用金') }),
  'JZ260333',
)
booked(-12, 'JZ260334', CASH, -860, '设备维修', '平车换梭床')
// The number must be the one given to the booking of the day before. The 860 is taken back and 680
// booked in its place.
scene(-11, ACCOUNTANT, () => revokeBooking('JZ260334'))
booked(-11, 'JZ260335', CASH, -680, '设备维修', '平车换梭床')
booked(-6, 'JZ260336', WECHAT, 1_260, '客户回款', '林老板散单')

paid(-9, 'FK260331', ALIPAY, 18, 4_200, '面辅料货款', 35.5)
// Money back from the supplier: the cash account gains 120.
paid(-5, 'SK260331', CASH, 24, -120, '面辅料货款')

function owed(
  day: number,
  sn: string,
  supplierId: number,
  needAmount: number,
  remark: string,
  payerId?: number,
) {
  // With a payer the debt was paid by that employee, otherwise it stays on account.
  const payment = payerId ? { payWay: PAY_WAY.BY_EMPLOYEE, payerId } : { payWay: PAY_WAY.ON_ACCOUNT }
  const act = () => {
    const { businessTime, ...entry } = as('外发加工费', remark)
    // A negative amount is a claim on the supplier. It gets type 2 and no way of payment.
    const accountType = needAmount > 0 ? 1 : 2
    const kind = accountType === 1 ? payment : {}
    enterDebt({
      ...bills,
      ...entry,
      ...kind,
      businessTime: new Date(businessTime),
      supplierId,
      needAmount,
      accountType,
    })
  }
  scene(day, ACCOUNTANT, act, sn)
}

owed(-14, 'YFJZ260331', 4, 320, '加急运费')
owed(-10, 'YSJZ260331', 4, -85, '次品扣款')
// An employee has paid this one, so the scene carries two numbers: one for the debt and one for
// the payment.
owed(-4, 'YFJZ260332 FK260332', 6, 200, '样衣急件，现场付现', 4)
