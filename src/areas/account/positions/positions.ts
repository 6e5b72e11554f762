import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { positionEndpoints, type Position } from './positions.api'

export const positions: Dictionary<Position> = {
  noun: '职位',
  right: 'positionEdit',
  calls: {
    ...positionEndpoints,
    // Staff do not get a position by its being added.
    insert: async call => ({ ...(await positionEndpoints.insert(call)), data: undefined }),
  },
}

export const PositionPicker = dictionaryPicker(positions)
