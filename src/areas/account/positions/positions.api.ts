import { dictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'
import type { Entry } from '@/kit/dictionary/dictionary'

export type Position = Entry

export const positionEndpoints = dictionaryEndpoints<Position>('basic/position')
