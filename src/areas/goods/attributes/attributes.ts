import { CUSTOM_FIELD_PREFIX } from '@/common/constants'
import type { UploadItem } from '@/common/attachments'
import { formatTime } from '@/common/dates'
import { ATTRIBUTE_TYPE, type AttributeDefinition, type AttributeValue } from './attributes.api'

/** A value in a form: a picture that is still being uploaded has no address yet. */
export interface HeldAttribute extends AttributeValue {
  file?: UploadItem
}

/** The key of the field among those of a style. */
export const attributeField = ({ attributeDefinitionId }: AttributeDefinition) =>
  `${CUSTOM_FIELD_PREFIX}${attributeDefinitionId}`

/** The choices of a field that has some; a text that cannot be read has none. */
export function optionsOf({ attributeInfo }: AttributeDefinition): string[] {
  try {
    const info = Object(JSON.parse(attributeInfo ?? '{}')) as { optionValues?: unknown }
    return Array.isArray(info.optionValues) ? info.optionValues.map(String) : []
  } catch {
    return []
  }
}

export const valuesOf = <Value extends AttributeValue>(
  values: readonly Value[],
  definition: AttributeDefinition,
): Value[] => values.filter(value => value.attributeDefinitionId === definition.attributeDefinitionId)

/** What the record has in one field is replaced; all else stays, also of fields that are no longer known. */
export function withValues(
  values: readonly HeldAttribute[],
  { attributeDefinitionId }: AttributeDefinition,
  own: readonly Omit<HeldAttribute, 'attributeDefinitionId'>[],
): HeldAttribute[] {
  return [
    ...values.filter(value => value.attributeDefinitionId !== attributeDefinitionId),
    ...own.map(value => ({ ...value, attributeDefinitionId })),
  ]
}

/** As they are sent: without what is empty. */
export const savedAttributes = (values: readonly HeldAttribute[]): AttributeValue[] =>
  values
    .filter(({ attributeValue }) => attributeValue !== '')
    .map(({ attributeDefinitionId, attributeValue }) => ({ attributeDefinitionId, attributeValue }))

/** Where a value can only be read; pictures have no text. */
export function attributeText(
  definition: AttributeDefinition,
  values: readonly AttributeValue[],
  usernames: Readonly<Record<string, string>>,
) {
  const text = valuesOf(values, definition)[0]?.attributeValue ?? ''
  if (definition.attributeType === ATTRIBUTE_TYPE.PERSON) return usernames[text] ?? ''
  // A day that cannot be read shows as it was stored.
  if (definition.attributeType === ATTRIBUTE_TYPE.DATE && Number(text))
    return formatTime(Number(text), 'YYYY-MM-DD')
  return text
}
