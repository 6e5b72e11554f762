import { querySalaryDtList } from '@/areas/wage'
import { accSum } from '@/common/decimals'
import { wages } from '../books/books'
import { staff } from '../organisation/staff'
import { serve } from '../serve'

serve(querySalaryDtList, ({ body: { businessSn } }) => {
  const paid = wages.rows({ businessSn })
  return [...new Set(paid.map(({ businessUid }) => businessUid))].map(userId => {
    const own = paid.filter(({ businessUid }) => businessUid === userId)
    const pieceworkAmount = accSum(own.map(({ amount }) => amount))
    return {
      userId,
      userName: staff.find(userId)?.name ?? '',
      pieceworkNumber: accSum(own.map(({ number }) => number)),
      pieceworkAmount,
      basicAmount: 0,
      totalAmount: pieceworkAmount,
    }
  })
})
