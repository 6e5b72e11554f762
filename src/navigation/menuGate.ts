export interface MenuGate {
  /** The company switch that decides. */
  sysConfigKey?: string
  /** Holds while the company has set no number. */
  defaultValue?: number | boolean
}

/** Whether the company's configuration lets a menu entry or a kind of document show. */
export function checkMenuSysConfig(
  { sysConfigKey, defaultValue = true }: MenuGate,
  sysConfigMap: Readonly<Record<string, string>>,
) {
  if (!sysConfigKey) return true
  const value = Number(sysConfigMap[sysConfigKey])
  return Boolean(Number.isNaN(value) ? defaultValue : value)
}
