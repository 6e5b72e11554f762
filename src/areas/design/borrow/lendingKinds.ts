/*
 * Gives screens one interface for lending samples of designs and of styles, whose endpoints name
 * their lines and ids differently. `lendingKind` joins settings that screens read directly with
 * wire details that it keeps to itself. Documents that are read have their lines grouped by
 * sample; on saving, the groups are flattened into lines again. The two constants at the end are
 * the variants that callers choose between.
 */
import { toFileRecords, type AttachmentRecord, type UploadItem } from '@/common/attachments'
import type { PermissionKey } from '@/common/permissions'
import type { RouteName } from '@/navigation/routes'
import type { RefreshList } from '@/store/refreshOrder'
import { DESIGN_SAMPLES, STYLE_SAMPLES, type Sample, type SampleKind } from '../samples/sampleKinds'
import {
  designLending,
  styleLending,
  type LendingEndpoints,
  type Loan,
  type SampleReturn,
  type SentLoan,
  type SentReturn,
  type SkuLine,
} from './lending.api'
import { bySample, type LentSample } from './lentSamples'

/**
 * A loan or return as read from the server, with its lines already grouped by sample, so that
 * screens needn't know the name of the block.
 */
export interface LendingDocument<Order> {
  order: Order
  samples: LentSample[]
  files: AttachmentRecord[]
}

/**
 * These are spread unchanged into the finished kind, so whatever is added here becomes visible to
 * its users.
 */
interface Settings {
  kind: SampleKind
  /** The number by which people know a sample. */
  snOf(sample: Sample): string | undefined
  /** The page of a document, and the list of what came back. */
  route: RouteName
  returnsRoute: RouteName
  /** The list of loans. */
  flag: RefreshList
  printType: 'NEW_BORROW_SAM' | 'BORROW_SAM'
  /** None are asked for in the first generation. */
  rights: Partial<Record<'save' | 'giveBack' | 'revoke' | 'print', readonly PermissionKey[]>>
  /** Samples can pass from one to another without coming back. */
  hasHolders: boolean
}

/**
 * What differs between the two generations in requests and answers. It is used up inside
 * `lendingKind` and isn't part of the result.
 */
interface Wire<Block extends 'designs' | 'samples', Line, Key> {
  endpoints: LendingEndpoints<Block, Line, Key>
  /** What a document calls its lines. */
  block: Block
  /**
   * Has to put into `id` the same id that `keyOf` writes back, or a line that was read would be
   * sent for another sample.
   */
  sampleOf(line: Line): Sample
  /** How a line that is sent names its sample. */
  keyOf(sampleId: number): Key
}

/** Lending as the screens see it, whichever generation of samples it is. */
function lendingKind<Block extends 'designs' | 'samples', Line extends SkuLine, Key>(
  settings: Settings,
  { endpoints: { loans, returns }, block, sampleOf, keyOf }: Wire<Block, Line, Key>,
) {
  // Turns grouped samples into the flat lines that are saved. With `field` 'borrowNumber', design
  // 7 holding SKU 71 with `num` 2 and SKU 72 with 0 gives the one line { designId: 7, skuId: 71,
  // borrowNumber: 2 }.
  function body<Order>(
    order: Order,
    samples: readonly LentSample[],
    files: readonly UploadItem[],
    field: string,
  ) {
    // SKUs without a quantity are left out, and a sample with no others disappears from the
    // request. Samples read from a document start at 0, so nothing of them is sent until
    // quantities are entered.
    const lines = samples.flatMap(({ id, skuList }) =>
      skuList
        .filter(({ num }) => num > 0)
        .map(({ id: skuId, num }) => ({ ...keyOf(id), skuId, [field]: num })),
    )
    // The key is computed, so its type is no longer tied to the name of the block; hence the casts
    // where this is saved.
    return { order, [block]: lines, attachments: toFileRecords(files) }
  }

  return {
    ...settings,
    queryLoans: loans.list,
    queryReturns: returns.list,
    revokeLoan: loans.revoke,
    revokeReturn: returns.revoke,

    // The samples come back with `num` 0; what was lent and is still out stands in `borrowNumber`
    // and `waitBackNumber`.
    async getLoan(ordersSn: string): Promise<LendingDocument<Loan>> {
      const { data } = await loans.get({ query: { ordersSn } })
      return { order: data.order, samples: bySample(data[block], sampleOf), files: data.attachments }
    },
    async getReturn(ordersSn: string): Promise<LendingDocument<SampleReturn>> {
      const { data } = await returns.get({ query: { ordersSn } })
      return { order: data.order, samples: bySample(data[block], sampleOf), files: data.attachments }
    },
    lend: (order: SentLoan, samples: readonly LentSample[], files: readonly UploadItem[]) =>
      // The compiler does not see that the block has its name.
      loans.save({ body: body(order, samples, files, 'borrowNumber') as never }),
    giveBack: (order: SentReturn, samples: readonly LentSample[], files: readonly UploadItem[]) =>
      returns.save({ body: body(order, samples, files, 'backNumber') as never }),
  }
}
/**
 * Written without the type arguments, so both generations share this type and a screen can take
 * either.
 */
export type LendingKind = ReturnType<typeof lendingKind>

export const DESIGN_LENDING: LendingKind = lendingKind(
  {
    kind: DESIGN_SAMPLES,
    snOf: ({ designSn }) => designSn,
    route: 'NewBorrowOrder',
    returnsRoute: 'NewBackOrderList',
    flag: 'newBorrow',
    printType: 'NEW_BORROW_SAM',
    rights: {
      save: ['designUserSave'],
      giveBack: ['designUserReturn'],
      revoke: ['designUserRevoke'],
      print: ['designUserPrint'],
    },
    hasHolders: true,
  },
  {
    endpoints: designLending,
    block: 'designs',
    // Renames the fields of a design line to those of a sample; `designSn` must be kept, as `snOf`
    // reads it.
    sampleOf: line => ({
      id: line.designId,
      designSn: line.designSn,
      name: line.designName,
      imgUrl: line.designImgUrl,
    }),
    keyOf: designId => ({ designId }),
  },
)

export const STYLE_LENDING: LendingKind = lendingKind(
  {
    kind: STYLE_SAMPLES,
    snOf: ({ goodsSn }) => goodsSn,
    route: 'BorrowOrder',
    returnsRoute: 'BackOrderList',
    flag: 'borrow',
    printType: 'BORROW_SAM',
    rights: {},
    hasHolders: false,
  },
  {
    endpoints: styleLending,
    block: 'samples',
    // The counterpart for styles fills `goodsSn` instead, which `snOf` reads here.
    sampleOf: line => ({
      id: line.goodsId,
      goodsSn: line.goodsSn,
      name: line.goodsName,
      imgUrl: line.goodsImgUrl,
    }),
    keyOf: goodsId => ({ goodsId }),
  },
)
