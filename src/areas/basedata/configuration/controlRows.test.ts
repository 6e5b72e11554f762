/*
 * Checks which rows remain for a given state of the settings, by running shownRows over the real
 * control list. A retitled row therefore has to be retitled here as well.
 */
import { expect, it } from 'vitest'
import { companySwitches, type CompanySwitches } from '@/store/companySwitches'
import { controlList } from './controlList'
import { shownRows } from './controlRows'

/**
 * Starts from the defaults of a company that has stored nothing, so a case names just what
 * differs. By default materials are managed, issues are off and the issue audit is on.
 */
function shownTitles(changed: Partial<CompanySwitches>) {
  const switches = { ...companySwitches([]), ...changed }
  return controlList.flatMap(group => shownRows(group, switches)).map(({ title }) => title)
}

it.each<[changed: Partial<CompanySwitches>, shown: string[], hidden: string[]]>([
  [{}, ['物料多规格', 'BOM需求未锁定时采购提醒'], ['发料/补料审核', '无关联生产单时单价']],
  [
    { isOpenMaterialManagement: false, isByCuttingBedComputeGet: true },
    ['价格小数位', '领料仓库'],
    ['物料多规格', 'BOM需求未锁定时采购提醒', '通过裁床数计算自动领料', '允许负库存领料'],
  ],
  [{ isOpenMaterialIssue: true }, ['员工发料审核', '可发数仓库范围'], []],
  [{ isOpenMaterialIssue: true, materialIssueAudit: false }, ['发料/补料审核'], ['员工发料审核']],
  // The audit is on, but its own row has gone with the issues.
  [{ isOpenMaterialIssue: false, materialIssueAudit: true }, [], ['员工发料审核']],
  [{ outboundUnitPrice: 3 }, ['无关联生产单时单价'], []],
])('shows the rows that mean something with %o', (changed, shown, hidden) => {
  const titles = shownTitles(changed)
  // Other rows may be present too. The hidden titles are filtered rather than counted, so that a
  // failure names the rows that slipped through.
  expect(titles).toEqual(expect.arrayContaining(shown))
  expect(titles.filter(title => hidden.includes(title))).toEqual([])
})
