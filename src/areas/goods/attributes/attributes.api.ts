import { endpoint } from '@/api/endpoint'
import type { PagedList, Paging } from '@/api/reply'

export const ATTRIBUTE_TYPE = { TEXT: 2, NUMBER: 3, RADIO_OPTION: 4, IMAGE: 5, DATE: 6, PERSON: 8 } as const

/** A field that the company has added to its styles and designs. */
export interface AttributeDefinition {
  attributeDefinitionId: number
  attributeName: string
  attributeType: number
  /** JSON text: `optionValues` of a choice. */
  attributeInfo?: string
  placeholder?: string
}

/** What a style or design has in such a field; several pictures make several values. */
export interface AttributeValue {
  attributeDefinitionId: number
  /** The id of a person, the milliseconds of a day, else the text itself. */
  attributeValue: string
}

export const queryAttributeDefinitions = endpoint<PagedList<AttributeDefinition>, { enable: 1 }, Paging>(
  'attribute/definition/GOODS_OR_DESIGN/page',
)
