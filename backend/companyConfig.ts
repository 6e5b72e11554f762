/*
 * Keeps each company's configuration as entries of text by key. At load the settings below go
 * through `keep` into the factory's map, and a saved change takes the same way before the acts
 * registered with `whenConfigured` run. Backend code reads the result through `switches`, the
 * client through the query.
 */
import { queryCompanyConfigList, type CompanyConfigEntry } from '@/api/company.api'
import { saveCompanyConfig, type ChangedEntry } from '@/areas/basedata/configuration/companyConfig.api'
import { titleOf } from '@/areas/basedata/configuration/controlRows'
import { companySwitches, type CompanySwitches } from '@/store/companySwitches'
import { ofEachCompany, onRefusal } from './company'
import { serve } from './serve'

/**
 * The Record type demands a value for each switch, so a new one in `CompanySwitches` does not
 * compile until it is entered here.
 */
const settings: Record<keyof CompanySwitches, number | object> = {
  isOpenMaterialManagement: 1,
  isOpenMaterialMulSpec: 1,
  materialDecimal: 2,
  bomLockRemindBypurchase: 1,
  isBuyAddStore: 0,
  isPurchaseQuantityWithLoss: 1,
  isOpenMaterialIssue: 1,
  materialIssueAudit: 1,
  materialIssueAuditUser: 0,
  isAllowedNegativeMaterialIssue: 0,
  ableIssueStorehouse: { isAll: 1 },
  isAutoMaterialPickByRecovery: 1,
  materialRecoveryDefStorehouse: 1,
  isAutoMaterialRecoveryByReturn: 0,
  defaultProdType: 3,
  defaultStoreInStorehouse: 1,
  materialStoreHouseStrategy: 1,
  processFeeAudit: 1,
  afterInquirySubmitProduceOrder: 0,
  factoryAffirmProduce: 0,
  miniProgramProcessFeeAudit: 1,
  miniProgramShowProcessFee: 1,
  isOpenWorkProcessEditAudit: 0,
  isOpenManualReport: 1,
  nodeExcessReportDefaultSwitch: 1,
  nodeExcessReportDefaultValue: { excessType: 'cutBedNumber', excessLimit: 3, excessHandle: 'ban' },
  scanTicketDefaultPackageUser: 1,
  saveWorkTicketAutoReport: 1,
  allowSetTimeInMiniReport: 0,
  saveWorkTicketAutoReportType: 0,
  autoFinishProcessByTicketOver: 0,
  cutBedNoFinishNotEnd: 0,
  isSyncGoodsWorkProcess: 0,
  miniProgramOutWardRecover: 0,
  outWardRecoverAutoReport: 1,
  produceBatchSnGenerate: { prefix: 'SC', type: 2, length: 4, enable: 0 },
  isByCuttingBedComputeGet: 0,
  materialStorehouseName: 1,
  isAllowedNegativePick: 0,
  isCuttingBedAddStore: 0,
  autoCreateProduceInOrder: 0,
  isProduceFinishAddStore: 1,
  autoFinishProduceOrder: 0,
  produceStoreInAutoGetMaterial: 0,
  excessLimitInboundNumber: 1,
  recheckStoreIn: 0,
  outboundUnitPrice: 5,
  unrelatedProductionUnitPrice: 1,
  produceStoreInRecord: 1,
  isOpenProdStoreIn: 1,
  allowKmPreIn: 0,
  goodsSnGenerate: {
    goodsSnPrefixConfigs: ['brandNameCode', 'seasonCode', 'categoryCode'].map(businessField => ({
      businessField,
    })),
  },
}

/** A new company stands at the defaults. */
const companyConfig = ofEachCompany(() => new Map<string, CompanyConfigEntry>())

/**
 * Worked out anew at each call for whoever asks, so a saved change counts at once. Called while a
 * module loads, it would give the factory's.
 */
export const switches = () => companySwitches([...companyConfig().values()])

/**
 * Replaces the whole entry instead of merging: a missing `enable` becomes 1, and the value is kept
 * as text, 2 as '2'.
 */
export function keep({ configKey, configValue, enable = 1, name }: ChangedEntry) {
  const config = companyConfig()
  const old = config.get(configKey)
  config.set(configKey, { configKey, configValue: String(configValue), enable, name })
  // Holds on to the map found above, so the take-back reaches the same company in whatever context
  // it runs. A key that was new is removed again.
  onRefusal(() => (old ? config.set(configKey, old) : config.delete(configKey)))
}

for (const [key, value] of Object.entries(settings) as [keyof CompanySwitches, number | object][]) {
  const name = titleOf(key)
  // A number serves as value and `enable` alike: `materialDecimal` gets '2' and 2, `isBuyAddStore`
  // '0' and 0. An object becomes JSON text with `enable` 1, or 0 if it has such a field itself,
  // like `produceBatchSnGenerate`.
  if (typeof value === 'number') keep({ configKey: key, configValue: value, enable: value, name })
  else keep({ configKey: key, configValue: JSON.stringify(value), enable: 'enable' in value ? 0 : 1, name })
}

/**
 * Acts stay registered for good and run after every save, whichever keys it changed.
 */
const changed: (() => void)[] = []

/** For what follows from a switch by itself. */
export const whenConfigured = (act: () => void) => void changed.push(act)

serve(queryCompanyConfigList, () => [...companyConfig().values()])

serve(
  saveCompanyConfig,
  ({ body }) => {
    // If a key comes twice, the last one wins; take-backs run latest first, so the value from
    // before the request returns.
    body.companyConfigList.forEach(keep)
    // Only after all entries are kept, so that no act sees half of the changes. They run as the
    // company that saved.
    for (const act of changed) act()
    return null
  },
  { right: 'systemConfigEdit' },
)
