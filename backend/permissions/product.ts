/*
 * Describes the rights on goods and design as data for the menu tree, where these two areas come
 * first. Viewing rights that differ in reach are grouped as choices of a scope, the others stand
 * directly under their subject.
 */
import type { Area } from './subject'

/**
 * The … is filled with the subject's label: 打印…条码 is labelled 打印条码 and named 打印商品条码. Within a
 * scope, the label 全部 is more than text: `menusOfKeys` compares against it to drop the narrower
 * choices beside it, so rewording it would break that. 物料BOM and 工艺资料 carry a key on their own
 * menu, so a role made from a right below them gains that key as well: `goodsDataPartGet` brings
 * `goodsData` with it.
 */
export const product: Area[] = [
  {
    label: '商品',
    subjects: [
      {
        label: '商品',
        stem: 'goods',
        scopes: [
          {
            id: 10102,
            label: '查看…',
            choices: { goodsGet: '全部', goodsGetByFollower: '我跟单的', goodsGetByBrand: '我负责品牌的' },
          },
        ],
        rights: { goodsEditPropertiesValue: '替换…颜色尺码', goodsBarcodePrint: '打印…条码' },
      },
      {
        label: '商品价格',
        rights: {
          goodsTagPriceGet: '查看吊牌价',
          goodsRetailPriceGet: '查看建议零售价',
          goodsRetailPriceAreaGet: '查看零售价',
          goodsTradePriceGet: '查看批发价',
          goodsTradePriceEdit: '修改批发价',
          goodsCostPriceGet: '查看商品成本价',
          goodsDataAccountItemGet: '查看IE核价',
        },
      },
      {
        label: '物料BOM',
        key: 'goodsDataMaterialGet',
        rights: {
          goodsDataMaterialBaseGet: '查看…明细',
          goodsDataMaterialBaseEdit: '编辑…明细',
          goodsDataMaterialNumberGet: '查看物料用量',
          goodsDataMaterialNumberEdit: '编辑物料用量',
          goodsDataMaterialBomLockEdit: '锁定…',
          goodsDataMaterialBomUnlockEdit: '取消锁定…',
        },
      },
      {
        label: '工艺资料',
        key: 'goodsData',
        rights: {
          goodsDataPartGet: '查看尺寸指示',
          goodsDataPartEdit: '编辑尺寸指示',
          goodsDataTechniqueGet: '查看工艺要求',
          goodsDataTechniqueEdit: '编辑工艺要求',
          goodsDataWorkProcessGet: '查看商品生产节点',
          goodsDataWorkProcessEdit: '编辑商品生产节点',
        },
      },
    ],
  },
  {
    label: '设计',
    subjects: [
      {
        label: '设计款',
        scopes: [
          {
            id: 120105,
            label: '查看…',
            choices: { designGet: '全部', designGetByFollower: '我跟单的', designGetByBrand: '我负责品牌的' },
          },
        ],
      },
      {
        label: '版单',
        rights: {
          designOrderGetByDesigner: '查看我设计的…',
          designOrderGetByLeader: '查看我负责的…',
          addOrEditDesignOrder: '编辑…',
        },
      },
      {
        label: '版单节点',
        scopes: [
          { id: 120301, label: '查看…', choices: { designOrderNodeGet: '全部' } },
          { id: 120305, label: '汇报…', choices: { designNodeReport: '全部' } },
          { id: 120309, label: '删除…汇报', choices: { designNodeReportDelete: '全部' } },
        ],
      },
      {
        label: '样衣借还',
        stem: 'designUser',
        scopes: [{ id: 120119, label: '查看…', choices: { designUserGet: '全部' } }],
        rights: {
          designUserReturn: '归还样衣',
          designUserPick: '领取样衣',
          designUserChangeOwn: '修改样衣借取员工',
          designUserRevoke: '撤销…',
        },
      },
    ],
  },
]
