import type { CompanyConfigEntry } from '@/api/company.api'
import { parseJson } from '@/common/requests/parseJson'

/** How the batch numbers of production orders are made: 2 from a prefix and a counter, 3 from the goods number. */
export interface OrdersSnRule {
  prefix: string
  type: number
  /** Digits of the counter. */
  length: number
  enable: number
}

/** What happens when a node reports more than a share of its basis. */
export interface ExcessRule {
  excessType: 'cutBedNumber' | 'produceNumber' | 'lastWorkProcessNumber'
  /** Percent; empty when it was cleared. */
  excessLimit: number | ''
  excessHandle: 'toast' | 'ban'
}

/** Reads a setting from its entry, which a company that never saved it does not have. */
type Setting<Value> = (entry?: CompanyConfigEntry, byValue?: boolean) => Value

/** On while its value is a number other than 0. */
const flag =
  (byDefault: boolean): Setting<boolean> =>
  entry => {
    const value = Number(entry?.configValue)
    return Number.isNaN(value) ? byDefault : value !== 0
  }

/** On while its entry is enabled, whatever the value. */
const enabled: Setting<boolean> = (entry, byValue) =>
  byValue ? flag(false)(entry) : Boolean(Number(entry?.enable ?? 0))

const number =
  (byDefault: number): Setting<number> =>
  entry => {
    const value = Number.parseFloat(entry?.configValue ?? '')
    return Number.isNaN(value) ? byDefault : value
  }

const json: Setting<unknown> = entry => parseJson(entry?.configValue)

const record =
  <Fields extends object>(byDefault: Fields): Setting<Fields> =>
  entry => ({ ...byDefault, ...Object(json(entry)) })

const batchNumbers = record<OrdersSnRule>({ prefix: 'SC', type: 2, length: 4, enable: 0 })

/** Every setting of a company: its kind, its default, and whether its value or its `enable` counts. */
const SETTINGS = {
  // Materials
  isOpenMaterialManagement: flag(true),
  isOpenMaterialMulSpec: flag(false),
  /** Decimals of material prices and quantities. */
  materialDecimal: number(2),

  // Purchases
  bomLockRemindBypurchase: enabled,
  isBuyAddStore: flag(false),
  isPurchaseQuantityWithLoss: flag(false),

  // Issue and recovery
  isOpenMaterialIssue: flag(false),
  materialIssueAudit: flag(true),
  materialIssueAuditUser: flag(false),
  isAllowedNegativeMaterialIssue: flag(false),
  /** The warehouses whose stock can be issued; none stands for all. */
  ableIssueStorehouse: entry => [Object(json(entry)).storehouseIds ?? []].flat().map(Number),
  isAutoMaterialPickByRecovery: flag(false),
  /** A warehouse, or 0. */
  materialRecoveryDefStorehouse: number(0),
  isAutoMaterialRecoveryByReturn: flag(false),

  // New production orders
  /** A production type; 0 keeps the last one. */
  defaultProdType: number(3),
  /** Starts with the warehouse chosen last, else without one. */
  defaultStoreInStorehouse: enabled,
  /** Takes the warehouse of the processing factory, else the one chosen last. */
  materialStoreHouseStrategy: enabled,

  // Production
  processFeeAudit: flag(true),
  afterInquirySubmitProduceOrder: enabled,
  factoryAffirmProduce: flag(false),
  miniProgramProcessFeeAudit: flag(true),
  miniProgramShowProcessFee: flag(true),
  isOpenWorkProcessEditAudit: flag(false),
  isOpenManualReport: flag(true),
  nodeExcessReportDefaultSwitch: flag(true),
  nodeExcessReportDefaultValue: record<ExcessRule>({
    excessType: 'cutBedNumber',
    excessLimit: 0,
    excessHandle: 'ban',
  }),
  scanTicketDefaultPackageUser: flag(true),
  saveWorkTicketAutoReport: enabled,
  allowSetTimeInMiniReport: flag(false),
  /** 0 one report of the sum, 1 one a bundle. */
  saveWorkTicketAutoReportType: number(0),
  autoFinishProcessByTicketOver: flag(false),
  cutBedNoFinishNotEnd: flag(false),
  isSyncGoodsWorkProcess: flag(false),
  miniProgramOutWardRecover: flag(false),
  outWardRecoverAutoReport: flag(false),
  produceBatchSnGenerate: (entry, byValue) =>
    byValue ? batchNumbers(entry) : { ...batchNumbers(entry), enable: Number(enabled(entry)) },
  isByCuttingBedComputeGet: enabled,
  /** The warehouse that cut pieces take their materials from, or 0. */
  materialStorehouseName: number(0),
  isAllowedNegativePick: flag(false),
  isCuttingBedAddStore: flag(false),
  autoCreateProduceInOrder: flag(false),
  isProduceFinishAddStore: flag(false),
  autoFinishProduceOrder: flag(false),
  produceStoreInAutoGetMaterial: flag(false),
  excessLimitInboundNumber: enabled,
  recheckStoreIn: flag(false),
  /** Which price a stall pays: 2 to 4 production costs, 5 to 7 prices of the goods. */
  outboundUnitPrice: number(5),
  unrelatedProductionUnitPrice: number(1),
  produceStoreInRecord: flag(false),

  // Kept by the server alone
  isOpenProdStoreIn: enabled,
  allowKmPreIn: entry => Boolean(json(entry)),
  /** The parts of an automatic goods number. */
  goodsSnGenerate: record<{ goodsSnPrefixConfigs: { businessField?: string }[] }>({
    goodsSnPrefixConfigs: [],
  }),
} satisfies Record<string, Setting<unknown>>

export type CompanySwitches = { [Key in keyof typeof SETTINGS]: ReturnType<(typeof SETTINGS)[Key]> }

/**
 * What the company's configuration says, setting by setting; of two entries with one key the later counts. Documents
 * go by the `enable` of some entries; the page on which they are edited goes by the value of all.
 */
export function companySwitches(entries: readonly CompanyConfigEntry[], byValue = false) {
  const byKey = new Map(entries.map(entry => [entry.configKey, entry]))
  return Object.fromEntries(
    Object.entries(SETTINGS).map(([key, read]) => [key, read(byKey.get(key), byValue)]),
  ) as CompanySwitches
}
