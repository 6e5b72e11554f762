import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { positionEndpoints, type Position } from './positions.api'

export const positions: Dictionary<Position> = {
  noun: '职位',
  right: 'positionEdit',
  calls: positionEndpoints,
}

export const PositionPicker = dictionaryPicker(positions)
