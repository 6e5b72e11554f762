/*
 * Sets up the picker for the 版次 of a design order.
 */
import type { ListedDictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { getDesignOrderSerialList, type DesignOrderSerial } from './designOrders.api'

const serials: ListedDictionary<DesignOrderSerial> = {
  noun: '版次',
  calls: {
    // Sends the typed name as `searchKey`, or undefined when it is empty.
    queryList: ({ body, ...call }) =>
      getDesignOrderSerialList({ ...call, body: { searchKey: body.name || undefined } }),
  },
}

export const DesignOrderSerialPicker = dictionaryPicker(serials)
