import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField, remarkField } from '@/kit/dictionary/fields'
import {
  deleteClientItem,
  queryClientItemList,
  saveClientItem,
  updateClientItem,
  type ClientItem,
} from './clientItems.api'

export const clientItems: Dictionary<ClientItem> = {
  noun: '客户分类',
  right: 'clientItemEdit',
  calls: {
    queryList: queryClientItemList,
    insert: saveClientItem,
    update: updateClientItem,
    delete: ({ body: { id } }) => deleteClientItem({ query: { id } }),
  },
  fields: () => [{ ...nameField('客户分类'), label: '分类名称' }, remarkField, orderField],
}

export const ClientItemPicker = dictionaryPicker(clientItems)
