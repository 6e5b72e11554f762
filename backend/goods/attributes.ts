/*
 * Keeps attribute definitions in a list obtained through `ofEachCompany`, fills it from the seed
 * on loading and serves it as one page of up to 1000.
 */
import {
  ATTRIBUTE_TYPE,
  queryAttributeDefinitions,
  type AttributeDefinition,
} from '@/areas/goods/attributes/attributes.api'
import { ofEachCompany } from '../company'
import { page } from '../collection'
import { serve } from '../serve'

const definitions = ofEachCompany((): AttributeDefinition[] => [])

const seed: [name: string, type: keyof typeof ATTRIBUTE_TYPE, options?: string][] = [
  ['版型', 'RADIO_OPTION', '修身 合体 宽松'],
  ['目标成本', 'NUMBER'],
  ['封样日期', 'DATE'],
  ['封样人', 'PERSON'],
  ['洗后效果', 'IMAGE'],
  ['包装要求', 'TEXT'],
]

// Ids follow the seed's order from 1. Options become JSON, as in
// `{"optionValues":["修身","合体","宽松"]}`; a type without options keeps `attributeInfo` undefined.
for (const [index, [attributeName, type, options]] of seed.entries()) {
  definitions().push({
    attributeDefinitionId: index + 1,
    attributeName,
    attributeType: ATTRIBUTE_TYPE[type],
    attributeInfo: options && JSON.stringify({ optionValues: options.split(' ') }),
  })
}

serve(queryAttributeDefinitions, () => page(definitions(), { limit: 1000 }))
