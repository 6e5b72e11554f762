import { areaList as published } from '@vant/area-data'

const PLACEHOLDER = '市辖区'

/**
 * The published list names only places, while stored addresses may also hold the official list's
 * placeholders: the one city of a municipality, and the urban districts of a city as a whole.
 */
function withPlaceholders({ province_list, city_list, county_list }: typeof published): typeof published {
  const provinces = new Set(Object.values(province_list))
  const cities = { ...city_list }
  const counties = { ...county_list }
  for (const [code, name] of Object.entries(city_list)) {
    const isMainland = code < '700000'
    if (provinces.has(name)) cities[code] = PLACEHOLDER
    else if (isMainland && name.endsWith('市')) counties[Number(code) + 1] ??= PLACEHOLDER
  }
  return { province_list, city_list: cities, county_list: counties }
}

/** Names by code, in the shape that the area picker takes. Large: only for screens that are loaded on demand. */
export const areaList = withPlaceholders(published)

type Code = number | string | null | undefined

/** The names of province, city and county, as far as they are known. */
export function getAreaText(province: Code, city?: Code, county?: Code) {
  const names = [
    areaList.province_list[province ?? ''],
    areaList.city_list[city ?? ''],
    areaList.county_list[county ?? ''],
  ]
  const end = names.indexOf(undefined)
  return (end < 0 ? names : names.slice(0, end)).join('-')
}
