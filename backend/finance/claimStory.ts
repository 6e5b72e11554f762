/*
 * Fills the demo data with expense claims in different stages by playing them through the real
 * functions. claimed stages the saving of a claim as one scene and each later step as another. The
 * steps must keep the order of the states: submitting needs a draft, auditing a submitted claim,
 * paying an agreed one.
 */
import { now, userId } from '../company'
import { idOf } from '../dictionaries/Dictionary'
import { staff } from '../organisation/staff'
import { scene } from '../story'
import { keepAccounts } from './bookkeeping'
import { accountItems } from './categories'
import { auditClaim, claims, saveClaim, submitClaim } from './claims'

/**
 * The id of the first account seeded in accounts.ts.
 */
const CASH = 1

/** What an employee has laid out: on that day he claims it, and later others deal with the claim. */
function claimed(
  day: number,
  login: string,
  sn: string,
  price: number,
  item: string,
  remark: string,
  ...then: [day: number, login: string, act: (id: number) => unknown][]
) {
  // Reads the user and the time when the scene runs it, not when claimed is called.
  const claim = () => {
    const { id: payeeId, bankCard } = staff.get(userId())
    const accountItemId = idOf(accountItems, item)
    saveClaim({ accountItemId, price, payeeId, bankCard, remark, businessTime: now(), attachments: [] })
  }
  scene(day, login, claim, sn)
  // The claim is found by its number at that moment, since its id does not exist before the first
  // scene has run.
  for (const [later, handler, act] of then) scene(later, handler, () => act(claims.bySn(sn).id))
}

const consent = (id: number) =>
  auditClaim({ feeReimbursementOrderId: id, remark: '同意', attachments: [] }, true)
const refuseFor = (remark: string) => (id: number) =>
  auditClaim({ feeReimbursementOrderId: id, remark, attachments: [] }, false)
const payInCash = (id: number) => {
  // The amount is taken from the claim because payClaim refuses any other.
  const { price: outAmount, accountItemId: businessItem } = claims.get(id)
  const details = { businessTime: new Date(now()), remark: '', accountRecordCompanyAttachmentList: [] }
  keepAccounts({ ...details, accountId: CASH, businessItem, outAmount, feeReimbursementOrderId: id })
}

// Goes the whole way and ends paid.
claimed(
  -18,
  'hexiaolin',
  'BX260331',
  386.5,
  '差旅费',
  '厦门看样往返高铁',
  [-18, 'hexiaolin', submitClaim],
  [-17, 'owner', consent],
  [-16, 'tanghaiyan', payInCash],
)
claimed(
  -9,
  'zhoumin',
  'BX260332',
  1_050,
  '运费',
  '素野样衣加急寄送',
  [-9, 'zhoumin', submitClaim],
  [-8, 'owner', refuseFor('请附上快递单')],
)
// The refused claim made again; it is agreed to but left waiting for payment.
claimed(
  -7,
  'zhoumin',
  'BX260333',
  1_050,
  '运费',
  '素野样衣加急寄送，快递单已补',
  [-7, 'zhoumin', submitClaim],
  [-6, 'owner', consent],
)
claimed(-2, 'hexiaolin', 'BX260309', 1_286.5, '运费', '送货油费与过路费', [-1, 'hexiaolin', submitClaim])
// With no further steps it remains a draft.
claimed(-1, 'zhoumin', 'BX260334', 128, '差旅费', '广州中大布匹市场找样')
