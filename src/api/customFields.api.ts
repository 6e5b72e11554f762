import { endpoint } from './endpoint'

/** A field, column or tab that the company has added. */
export interface CustomField {
  id: number
  fieldName: string
  showOrder: number
}

export const listCustomFields = endpoint<{ customFields?: CustomField[] }, void, { configKey: string }>(
  'customField/listByConfigKey',
)
