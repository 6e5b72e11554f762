/*
 * Describes the rights on partners, finance, reports, master data, settings and the workbench as
 * plain data, from which the menu tree is built. A subject with just a stem gets those common
 * rights whose composed key exists; special rights are spelled out. The order here is the order of
 * the menus.
 */
import type { Area } from './subject'

export const office: Area[] = [
  {
    label: '供应商客户',
    subjects: [
      {
        label: '供应商',
        stem: 'supplier',
        rights: {
          supplierInfoDataPermission: '查看…名称和电话',
          supplierDebtDataPermission: '查看…欠款',
        },
      },
      { label: '供应商等级', stem: 'supplierLevel' },
      {
        label: '客户',
        stem: 'client',
        scopes: [{ id: 10118, label: '查看…', choices: { clientGet: '全部' } }],
      },
      { label: '客户分类', stem: 'clientItem' },
    ],
  },
  {
    label: '财务',
    subjects: [
      {
        label: '供应商对账',
        stem: 'supplierRecord',
        rights: {
          supplierRecordAccount: '登记应付应收',
          supplierRecordPay: '登记付款收款',
          supplierRecordPrint: '打印供应商账单',
          supplierRecordDestroy: '撤销供应商账单',
        },
      },
      {
        label: '账户流水',
        stem: 'accountRecord',
        rights: { accountRecordPay: '登记账户收支' },
      },
      { label: '结算账户', stem: 'account', rights: { accountInit: '调整…期初余额' } },
      { label: '账目类型', stem: 'accountItem' },
      {
        label: '费用报销',
        rights: {
          feeReimbursementGetByPayee: '查看我收款的…',
          feeReimbursementGetByCreate: '查看我提交的…',
          feeReimbursementSave: '保存…草稿',
          feeReimbursementSubmit: '提交…',
          feeReimbursementSubmitDestroy: '撤回…申请',
          feeReimbursementAudit: '审核…',
          feeReimbursementDelete: '删除…草稿',
          feeReimbursementDestroy: '撤销…',
        },
      },
    ],
  },
  {
    label: '报表',
    subjects: [
      { label: '生产报表', stem: 'produceStatistics' },
      { label: '工厂出货分析', stem: 'produceOutStatistics' },
      { label: '物料采购报表', stem: 'materialPurchaseStatistics' },
      { label: '质检统计', stem: 'inspectionStatistics' },
    ],
  },
  {
    label: '基础资料',
    subjects: [
      { label: '颜色', stem: 'color' },
      { label: '尺码', stem: 'size' },
      { label: '单位', stem: 'unit' },
      { label: '品牌', stem: 'brand' },
      { label: '季节', stem: 'season' },
      { label: '波段', stem: 'ranges' },
      { label: '商品分类', stem: 'category' },
      { label: '执行标准', stem: 'executeStandard' },
      { label: '安全类别', stem: 'securityType' },
      { label: '订单类型', stem: 'orderType' },
      { label: '裁片部位', stem: 'workTicketPart' },
      { label: '仓库', stem: 'storehouse' },
      { label: '库位', stem: 'storeLocation' },
      { label: '物流', stem: 'logistics' },
      { label: '收发货地址', stem: 'deliveryInfo' },
    ],
  },
  {
    label: '系统设置',
    subjects: [
      { label: '公司资料', stem: 'company' },
      { label: '员工', stem: 'user' },
      { label: '部门', stem: 'department' },
      { label: '职位', stem: 'position' },
      { label: '角色', stem: 'role' },
      { label: '系统配置', stem: 'systemConfig' },
      { label: '操作日志', rights: { operateLog: '查看…' } },
    ],
  },
  {
    label: '工作台',
    subjects: [
      {
        label: '待办任务',
        key: 'todoTaskGetScope',
        scopes: [
          {
            id: 81401,
            label: '查看…',
            choices: {
              todoTaskGetScopeAll: '全部',
              todoTaskGetScopeSelfDepartment: '本部门的',
              todoTaskGetScopeSelf: '我的',
            },
          },
        ],
      },
    ],
  },
]
