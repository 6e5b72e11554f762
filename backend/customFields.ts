/*
 * Holds two seeded custom fields in a collection and answers the list request with those whose
 * configKey equals the one in the query.
 */
import { listCustomFields, type CustomField } from '@/api/customFields.api'
import { Collection } from './collection'
import { serve } from './serve'

interface StoredField extends CustomField {
  /** Where it is shown. */
  configKey: string
}

export const customFields = new Collection<StoredField>('自定义字段', [
  { id: 1, configKey: 'produceOrderListTab', fieldName: '埋夹', showOrder: 10 },
  { id: 2, configKey: 'designOrderListTab', fieldName: '车版', showOrder: 3 },
])

serve(listCustomFields, ({ query }) => ({ customFields: customFields.where({ configKey: query.configKey }) }))
