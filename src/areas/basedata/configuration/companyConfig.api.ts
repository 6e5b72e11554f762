import { endpoint } from '@/api/endpoint'

export interface ChangedEntry {
  configKey: string
  /** A code, or JSON text. */
  configValue: number | string
  enable?: number
  /** Title of the row that changed it. */
  name: string
}

/** `doTings` names what has to be done before the change can hold. */
export const saveCompanyConfig = endpoint<{ doTings?: string }, { companyConfigList: ChangedEntry[] }>(
  'system/companyConfig/saveCompanyConfig',
  { changes: true, optional: true },
)
