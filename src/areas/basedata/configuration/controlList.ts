/*
 * Describes the settings page as data: groups of rows in their order of display, each row tying a
 * setting to a title and a kind of control. The row types allow a kind of control only for
 * settings whose values fit it. shownRows in controlRows decides from `sourceKey` and
 * `ofMaterials` which rows appear, and titleOf looks titles up by key for the messages in
 * switchRules. A new setting therefore needs its key in CompanySwitches and a row in one of the
 * lists here.
 */
import type { CompanySwitches } from '@/store/companySwitches'

/**
 * Maps each setting to its own key if its value fits, or to never, then reads all the results as a
 * union, from which never vanishes. KeyOf<boolean> keeps 'isBuyAddStore' and drops
 * 'outboundUnitPrice', which holds a number.
 */
type KeyOf<Value> = {
  [Key in keyof CompanySwitches]: CompanySwitches[Key] extends Value ? Key : never
}[keyof CompanySwitches]

/**
 * Settings that are plainly on or off. A row without a `type` must have such a key, and the rules
 * in switchRules are written for them.
 */
export type SwitchKey = KeyOf<boolean>

/**
 * `value` is the code that is saved and `text` is what the user reads. Changing a code changes the
 * meaning of settings already stored.
 */
export interface Choice {
  value: number
  text: string
}

/**
 * What rows have in common, whatever their control. `sourceKey` is followed upwards:
 * materialIssueAuditUser needs materialIssueAudit on, whose row in turn needs isOpenMaterialIssue.
 * `ofMaterials` isn't passed down that way: with materials off, the row of
 * isByCuttingBedComputeGet goes, but materialStorehouseName stays as long as that setting is on.
 */
interface NamedRow {
  title: string
  /** Help under the row. */
  remark?: string
  /** Shown while this setting is on and its own row is shown. */
  sourceKey?: SwitchKey | 'outboundUnitPrice'
  /** Hidden while materials are not managed. */
  ofMaterials?: boolean
}

/**
 * `type` selects the control and narrows `key` with it, so a list of choices on a boolean setting
 * doesn't compile. A row without `type` is a switch. The two batch types share one key, because a
 * switch and a rule editor work on the same stored object.
 */
export type ConfigRow = NamedRow &
  (
    | { type?: undefined; key: SwitchKey }
    | { type: 'choice' | 'tags' | 'sheet'; key: KeyOf<number>; choices: readonly Choice[] }
    | { type: 'storehouse'; key: 'materialRecoveryDefStorehouse' | 'materialStorehouseName' }
    | { type: 'storehouses'; key: 'ableIssueStorehouse' }
    | { type: 'excess'; key: 'nodeExcessReportDefaultValue' }
    | { type: 'batchNumbers' | 'batchRule'; key: 'produceBatchSnGenerate' }
    | { type: 'orderDefaults'; key: 'orderDefaultRules' }
  )

/**
 * With `ofMaterials` set here, shownRows returns no rows at all for the group while materials are
 * not managed, so its rows need no mark of their own.
 */
export interface ConfigGroup {
  title: string
  ofMaterials?: boolean
  child: readonly ConfigRow[]
}

/**
 * The first row must not be marked `ofMaterials`: it would disappear when turned off and could not
 * be turned on again. The price decimals are unmarked too and stay visible without materials.
 */
const materials: readonly ConfigRow[] = [
  { key: 'isOpenMaterialManagement', title: '开启物料管理' },
  {
    key: 'isOpenMaterialMulSpec',
    title: '物料多规格',
    remark:
      '启用多规格可以为物料添加多个规格，但会增加系统操作复杂度，建议停用。如停用多规格，可以通过为每个规格新建一个物料来完成，如“拉链12cm”、“拉链15cm”',
    ofMaterials: true,
  },
  {
    key: 'materialDecimal',
    title: '价格小数位',
    remark: '修改后退出重新登录后生效',
    type: 'choice',
    choices: [
      { value: 2, text: '2位' },
      { value: 3, text: '3位' },
      { value: 4, text: '4位' },
    ],
  },
]

/**
 * No row is marked `ofMaterials`, as the whole group is marked in controlList. Moved to another
 * group, a row would need its own mark.
 */
const purchases: readonly ConfigRow[] = [
  {
    key: 'bomLockRemindBypurchase',
    title: 'BOM需求未锁定时采购提醒',
    remark: '关联的生产单进行物料采购，如果BOM需求未锁定则提示是否继续采购',
  },
  { key: 'isBuyAddStore', title: '物料采购直接入库加工厂仓库' },
  {
    key: 'isPurchaseQuantityWithLoss',
    title: '预计采购数加入空差损耗',
    remark: '启用后，预计采购数=BOM物料用量*件数/空差比，如果空差比为0则不计入',
  },
]

/**
 * All rows after the first depend on isOpenMaterialIssue, materialIssueAuditUser by way of
 * materialIssueAudit. That one may still be on while issues are off, and both rows are hidden
 * then. The title '员工发料审核' is also written out in a refusal in switchRules, so the two have to be
 * changed together.
 */
const issues: readonly ConfigRow[] = [
  {
    key: 'isOpenMaterialIssue',
    title: '发料、回料功能',
    remark: '启用后则支持发料、回料操作，自主生产、成品采购类型默认不显示发料、回料入口',
  },
  { key: 'materialIssueAudit', title: '发料/补料审核', sourceKey: 'isOpenMaterialIssue' },
  { key: 'materialIssueAuditUser', title: '员工发料审核', sourceKey: 'materialIssueAudit' },
  {
    key: 'isAllowedNegativeMaterialIssue',
    title: '负库存发料',
    remark: '启用后则允许负库存发料',
    sourceKey: 'isOpenMaterialIssue',
  },
  {
    key: 'ableIssueStorehouse',
    title: '可发数仓库范围',
    remark: '针对设定的仓库范围计算生产单BOM物料的可发数',
    sourceKey: 'isOpenMaterialIssue',
    type: 'storehouses',
  },
  {
    key: 'isAutoMaterialPickByRecovery',
    title: '小程序收料后自动领料',
    remark: '启用后则加工厂在收料后自动创建领料单并出库',
    sourceKey: 'isOpenMaterialIssue',
  },
  {
    key: 'materialRecoveryDefStorehouse',
    title: '小程序回料默认仓库',
    sourceKey: 'isOpenMaterialIssue',
    type: 'storehouse',
  },
  {
    key: 'isAutoMaterialRecoveryByReturn',
    title: '小程序退料后自动回料',
    remark: '启用后则加工厂在退料后自动退料入库并创建回料单并出库',
    sourceKey: 'isOpenMaterialIssue',
  },
]

/**
 * produceBatchSnGenerate has two rows, and a lookup by key finds the later one, so titleOf gives
 * '单号规则'. A row need not stand next to its source, since sources are found by key.
 * unrelatedProductionUnitPrice shows while outboundUnitPrice is 2, 3 or 4 and hides for 5 to 7.
 * The two lists number the same texts differently: '商品成本价' is 5 in one and 1 in the other, so
 * codes can't be carried across.
 */
const production: readonly ConfigRow[] = [
  {
    key: 'orderDefaultRules',
    title: '下单默认规则',
    remark: '可以设置新增生产单、计划单时入库仓库等逻辑',
    type: 'orderDefaults',
  },
  { key: 'processFeeAudit', title: '委外加工费审核' },
  {
    key: 'afterInquirySubmitProduceOrder',
    title: '询价后下单',
    remark: '启用后，委外加工类型生产单需选择询价单作为委外加工费下单',
  },
  {
    key: 'factoryAffirmProduce',
    title: '工厂确认接单',
    remark: '启用后，新增“待接单”状态，工厂确认接单后流转到待生产',
  },
  { key: 'miniProgramProcessFeeAudit', title: '允许小程序报价', sourceKey: 'processFeeAudit' },
  { key: 'miniProgramShowProcessFee', title: '小程序展示加工费用', sourceKey: 'processFeeAudit' },
  { key: 'isOpenWorkProcessEditAudit', title: '工序审核' },
  {
    key: 'isOpenManualReport',
    title: '允许手工汇报',
    remark: '关闭后则分色码汇报、整体数量汇报不允许手工汇报，只允许扫菲汇报或自动汇报',
  },
  {
    key: 'nodeExcessReportDefaultSwitch',
    title: '节点超量汇报默认值',
    remark: '启用后，新增节点时默认填入设定值，在节点修改页面可以临时修改',
  },
  {
    key: 'nodeExcessReportDefaultValue',
    title: '超量汇报',
    sourceKey: 'nodeExcessReportDefaultSwitch',
    type: 'excess',
  },
  {
    key: 'scanTicketDefaultPackageUser',
    title: '扫菲默认领包人',
    remark: '启用后，扫菲登记的业务员默认为当前菲票的领包人',
  },
  { key: 'saveWorkTicketAutoReport', title: '编菲自动记录进度汇报' },
  { key: 'allowSetTimeInMiniReport', title: '小程序汇报允许修改时间' },
  {
    key: 'saveWorkTicketAutoReportType',
    title: '汇报形式',
    remark: '“汇总”表示将编菲记录按照合计值生成1条进度汇报，“按扎”表示按照菲票自动生成每一扎的登记记录',
    sourceKey: 'saveWorkTicketAutoReport',
    type: 'tags',
    choices: [
      { value: 0, text: '汇总' },
      { value: 1, text: '按扎' },
    ],
  },
  {
    key: 'autoFinishProcessByTicketOver',
    title: '扫菲结束自动完成节点',
    remark: '当对应节点所有菲票扫菲完成后则对应结束节点',
  },
  {
    key: 'cutBedNoFinishNotEnd',
    title: '裁床节点未完成不结束节点',
    remark: '开启后，如果裁床节点未完成，则扫菲结束完成节点不生效',
    sourceKey: 'autoFinishProcessByTicketOver',
  },
  {
    key: 'isSyncGoodsWorkProcess',
    title: '工序节点同步到商品资料',
    remark: '开启后，修改生产单的工序节点会自动同步到商品，工序同步操作不触发自动同步功能',
  },
  {
    key: 'miniProgramOutWardRecover',
    title: '外发工序允许小程序回收',
    remark: '开启后此用户在加工厂的外发工序将可以通过小程序进行交货操作',
  },
  { key: 'outWardRecoverAutoReport', title: '外发回收自动记录进度汇报' },
  { key: 'produceBatchSnGenerate', title: '生产批次号', type: 'batchNumbers' },
  { key: 'produceBatchSnGenerate', title: '单号规则', type: 'batchRule' },
  { key: 'isByCuttingBedComputeGet', title: '通过裁床数计算自动领料', ofMaterials: true },
  {
    key: 'materialStorehouseName',
    title: '领料仓库',
    remark: '如果生产单有设置“物料仓库”，优先取物料仓库',
    sourceKey: 'isByCuttingBedComputeGet',
    type: 'storehouse',
  },
  {
    key: 'isAllowedNegativePick',
    title: '允许负库存领料',
    remark: '启用后，当物料库存小于0时，仍然可以领料，物料库存为负',
    ofMaterials: true,
  },
  {
    key: 'isCuttingBedAddStore',
    title: '裁床单提交后自动入库',
    remark: '当生产节点的关键环节是裁床时，完成节点时则会自动创建生产入库并入库',
  },
  {
    key: 'autoCreateProduceInOrder',
    title: '汇报自动入库',
    remark: '当生产节点的关键节点是生产完成时，节点汇报记录则会自动创建生产入库并入库',
  },
  {
    key: 'isProduceFinishAddStore',
    title: '生产完成自动入库',
    remark: '当生产节点的关键环节是生产完成时，完成节点时则汇总该节点汇报总数并自动创建生产入库单且入库',
  },
  {
    key: 'autoFinishProduceOrder',
    title: '自动结束生产单',
    remark: '启用后，则所有生产节点完成的时候自动结束生产单，如果已有的生产入库单未完成则无法结束',
  },
  {
    key: 'produceStoreInAutoGetMaterial',
    title: '入库自动领辅料',
    remark:
      '启用后，则自动根据生产入库单的实际入库数创建辅料的领料单并自动出库，仓库按照委外加工单的加工厂仓库进行领料',
  },
  {
    key: 'excessLimitInboundNumber',
    title: '入库数不能超过裁床数',
    remark: '操作生产入库的时候，入库数如果超过裁床数不允许提交',
  },
  { key: 'recheckStoreIn', title: '入库需要复核', remark: '开启后可以复核分批入库' },
  {
    key: 'outboundUnitPrice',
    title: '出库档口单价',
    type: 'sheet',
    choices: [
      { value: 2, text: '生产单价成本(按入库数)' },
      { value: 3, text: '生产单价成本(按裁床数)' },
      { value: 4, text: '生产单价成本(按下单数)' },
      { value: 5, text: '商品成本价' },
      { value: 6, text: '商品批发价' },
      { value: 7, text: '商品零售价' },
    ],
  },
  {
    key: 'unrelatedProductionUnitPrice',
    title: '无关联生产单时单价',
    sourceKey: 'outboundUnitPrice',
    type: 'sheet',
    choices: [
      { value: 1, text: '商品成本价' },
      { value: 2, text: '商品批发价' },
      { value: 3, text: '商品零售价' },
    ],
  },
  {
    key: 'produceStoreInRecord',
    title: '入库对账按照业务日期统计',
    remark: '启用后，供应商对账中，生产入库的成品入库记录按照业务日期统计欠账，否则按照创建时间统计',
  },
]

/**
 * The order here is the order of the page. Only the purchases are hidden as a whole without
 * materials; the issues follow isOpenMaterialIssue alone.
 */
export const controlList: readonly ConfigGroup[] = [
  { title: '物料', child: materials },
  { title: '物料采购', ofMaterials: true, child: purchases },
  { title: '发料/回料', child: issues },
  { title: '生产', child: production },
]
