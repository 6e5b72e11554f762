/*
 * Settles an order, mounts the history of settlements, then pays that settlement through the API
 * and cancels it on the screen. The history must have been loaded before the payment, since the
 * case is about a payment that came after it.
 */
import { useBackend } from '#backend/testing'
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { logIn, useEmptyScreens } from '@/navigation/testing'
import { freshOverlays, tap } from '@/platform/testing'
import { getSalaryTotalAmountByOrder, paySalaryBySettleOrder, settleByOrder } from '../record/wages.api'
import SettlementHistory from './SettlementHistory.vue'

useEmptyScreens()
useBackend('remunerationSettlementSubmit', 'accountRecordPay')

it('warns whoever takes a settlement back of a payment that somebody else has made since', async () => {
  freshOverlays()
  logIn(['remunerationSettlementSubmit'])
  const body = {
    month: '202701',
    businessBeginTime: 0,
    businessEndTime: Date.now(),
    workTicketVOList: [{ produceOrdersSn: 'SC260310' }],
  }
  const { data } = await settleByOrder({ body })
  const history = mount(SettlementHistory, { attachTo: document.body })
  // Waits for the settlement to be listed as unpaid; paid any earlier, it could be loaded as paid
  // already.
  await expect.poll(() => history.text()).toContain(`${data.businessSn}未支付`)

  const settlementQueryVO = { settleOrderSn: data.businessSn }
  // The backend's own total is paid, not a figure fixed in the test.
  const { totalAmount: outAmount } = (await getSalaryTotalAmountByOrder({ body: settlementQueryVO })).data
  const accountRecordCompanyQueryVO = {
    accountId: 1,
    businessItem: 4,
    outAmount,
    businessTime: new Date(),
    remark: '',
    accountRecordCompanyAttachmentList: [],
  }
  await paySalaryBySettleOrder({ body: { settlementQueryVO, accountRecordCompanyQueryVO } })
  tap('取消结算')
  await expect.poll(() => document.body.textContent).toContain('取消结算会同时撤销对应的支付记录')
})
