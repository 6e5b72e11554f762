/*
 * Plain data: a tree of areas and their subjects that says which rights on producing, cutting,
 * outsourcing, piece wages and inspection can be granted, and in which words. A subject gets its
 * rights from up to three places: the common ones that its stem brings, its scopes, of which a
 * role has one choice, and the keys written out under rights. Nothing here checks a right. The
 * keys have to be the ones that the endpoints ask for, as inquiryOrderSave is when an inquiry is
 * saved as a draft.
 */
import type { Area } from './subject'

/**
 * The type admits only keys of PermissionKey, so spellings such as workProcessAuditDestory and
 * repairCanalFinish belong to the key and cannot be changed here alone. An entry whose key the
 * stem covers as well gives it other words: inquiryOrderSave would read 保存询价单 and reads 保存询价单草稿.
 * Keys that begin differently, such as quotationOrderEdit below 询价单, are not covered by the stem
 * and have to be written out. A subject without a stem, such as 扫菲报数, has only what it lists. The
 * number of a scope must stay as it is, since the role editor goes by it.
 */
export const production: Area[] = [
  {
    label: '生产',
    subjects: [
      { label: '请求单', stem: 'requestOrder', rights: { requestOrderReject: '拒绝…' } },
      {
        label: '计划单',
        stem: 'producePlanOrder',
        rights: { producePlanOrderEnd: '结束…', producePlanOrderRenew: '恢复…' },
      },
      {
        label: '询价单',
        stem: 'inquiryOrder',
        rights: {
          inquiryOrderSave: '保存…草稿',
          quotationOrderEdit: '修改加工厂报价',
          quotationOrderAudit: '审核加工厂报价',
          quotationOrderAuditDestroy: '撤销加工厂报价审核',
        },
      },
      {
        label: '生产单',
        stem: 'produceOrder',
        scopes: [
          {
            id: 50101,
            label: '查看…',
            choices: {
              produceOrderGet: '全部',
              produceOrderGetByFollower: '我跟单的',
              produceOrderGetByPmc: '我任PMC的',
              produceOrderGetByManager: '我主管的',
              produceOrderGetByPurchaseUser: '我采购的',
            },
          },
        ],
        rights: {
          produceOrderFactoryGet: '查看…加工厂',
          isJstPurchaseOrderConfirm: '聚水潭采购单审核生效',
          syncKmProduceCheckPass: '快麦采购单审核生效',
        },
      },
      {
        label: '生产进度',
        stem: 'produceWorkProcess',
        rights: { produceWorkProcessEdit: '修改生产单节点', syncProduceWorkProcess: '同步工序' },
      },
      {
        label: '进度汇报',
        stem: 'workProcessReport',
        scopes: [{ id: 50661, label: '查看…', choices: { workProcessReportGet: '全部' } }],
      },
      {
        label: '工序审核',
        rights: {
          workProcessAuditAudit: '审核工序修改',
          workProcessAuditDestory: '撤销工序修改审核',
          updateReportPrice: '更新已登记的单价',
        },
      },
      { label: '生产节点模板', stem: 'workProcessTemplate' },
      { label: '委外加工费', stem: 'processFee', rights: { processFeeTemplate: '编辑加工费模版' } },
    ],
  },
  {
    label: '裁床菲票',
    subjects: [
      {
        label: '裁床编菲',
        stem: 'cutBedTicket',
        rights: { ticketPrint: '打印菲票', cutBedOrderPrint: '打印裁床单' },
      },
      {
        label: '扫菲报数',
        rights: {
          scanTicketReport: '扫菲报数',
          manualGetTicket: '手选床次和扎号',
          scanTicketReportForBunbles: '单工序多扎登记',
          deleteScanTicketReportScope: '清除工序报数',
          scanTicketBusinessUserEdit: '修改报数业务员',
          adjustTicketNumber: '调整菲票数量',
          scanTicketLendPackage: '领包',
          scanTicketLendPackageAllocation: '修改领包人',
        },
      },
    ],
  },
  {
    label: '外发',
    subjects: [
      {
        label: '工序外发',
        stem: 'outwardOrder',
        scopes: [{ id: 50051, label: '查看…', choices: { outwardOrderGet: '全部' } }],
        rights: { processPrice: '查看…加工费' },
      },
      { label: '外发回收', stem: 'outwardOrderRecover' },
      { label: '外发返修', stem: 'outwardRepair', rights: { outwardRepairFinish: '完成…' } },
    ],
  },
  {
    label: '计件工资',
    subjects: [
      {
        label: '薪资计件',
        scopes: [{ id: 90200, label: '查看…', choices: { remunerationSettlementGet: '全部' } }],
        rights: { remunerationSettlementSubmit: '结算工资', remunerationSettlementSet: '设定薪资' },
      },
      {
        label: '工序单价',
        scopes: [
          {
            id: 50603,
            label: '查看…',
            choices: { workProcessPriceScopeALL: '全部', workProcessPriceScopeSelf: '我负责的' },
          },
        ],
        rights: { workProcessAllowLook: '查看隐藏的…' },
      },
    ],
  },
  {
    label: '质检',
    subjects: [
      { label: '质检单', stem: 'inspection' },
      {
        label: '次品返修',
        stem: 'repair',
        rights: {
          repairPrint: '打印返修菲票',
          repairFinishRepair: '完成修复',
          repairCanalFinish: '取消完成修复',
          repairRetest: '复检返修件',
        },
      },
      { label: '次品返厂', stem: 'reworkOrder' },
      { label: '质检原因', stem: 'inspectionProblem' },
    ],
  },
]
