/*
 * Seeds goods plans for two years, one for each brand's theme and season, and serves them with a
 * search by name.
 */
import { queryGoodsPlanList, type GoodsPlanRecord } from '@/areas/goods/filter/goodsPlans.api'
import { Collection, page, search } from '../collection'
import { serve } from '../serve'

/**
 * Matched with a brand's themes by position, so the second theme is always the summer one. The
 * suffix goes on the year: autumn 2026 is stored as "2026.5", spring as "2026".
 */
const waves = [
  ['春季', '春二波', ''],
  ['夏季', '夏一波', ''],
  ['秋季', '秋一波', '.5'],
  ['冬季', '冬一波', '.5'],
] as const

const themes: [brandName: string, names: string][] = [
  ['云汀里', '都市晨光 海边假日 旧书店 冬日剧场'],
  ['素野集', '田埂 竹影 晒秋 炉边'],
  ['小麦田童装', '开学日 水彩夏令营 森林探险 雪人派对'],
]

const plans = new Collection<GoodsPlanRecord>('企划')

for (const year of [2026, 2025]) {
  for (const [brandName, names] of themes) {
    names.split(' ').forEach((theme, index) => {
      const [seasonName, rangesName, half] = waves[index] ?? waves[0]
      const name = `${year}${seasonName}「${theme}」`
      plans.insert({ name, brandName, year: `${year}${half}`, seasonName, rangesName })
    })
  }
}

serve(queryGoodsPlanList, ({ body, query }) => page(search(plans.all(), body.searchKey, 'name'), query))
