import type { CompanySwitches } from '@/store/companySwitches'
import type { ChangedEntry } from './companyConfig.api'

export interface Change {
  key: keyof CompanySwitches
  value: CompanySwitches[keyof CompanySwitches]
  name: string
}

function stored({ key, value }: Change): Pick<ChangedEntry, 'configValue' | 'enable'> {
  if (Array.isArray(value)) {
    const scope = value.length ? { storehouseIds: value.map(String) } : { isAll: 1 }
    return { configValue: JSON.stringify(scope) }
  }
  if (typeof value === 'object') {
    const text = JSON.stringify(value)
    return 'enable' in value ? { configValue: text, enable: value.enable } : { configValue: text }
  }
  const code = Number(value)
  return key === 'nodeExcessReportDefaultSwitch' ? { configValue: code } : { configValue: code, enable: code }
}

/** The change as the server keeps it: its readers look at the value or at `enable`, so both carry it. */
export function configEntry(change: Change): ChangedEntry {
  return { configKey: change.key, ...stored(change), name: change.name }
}
