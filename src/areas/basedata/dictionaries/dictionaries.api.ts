import { endpoint } from '@/api/endpoint'
import type { Entry } from '@/kit/dictionary/dictionary'
import { dictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'

export interface Unit extends Entry {
  /** Neither empty nor 0: a unit of the system's own. */
  type?: number
}

export interface Season extends Entry {
  code?: string
}

/** A wave in which the styles of a season reach the shops. */
export type Range = Entry

export interface Brand extends Entry {
  code?: string
  /** What other records call remark. */
  description?: string
  /** 1 for the brand that a style without one gets. */
  isDefault?: number
  /** 1 enabled, 0 disabled. */
  isShow?: number
  blandCode?: string
  logoUrl?: string
  url?: string
}

export const unitEndpoints = dictionaryEndpoints<Unit>('basic/unit')
export const seasonEndpoints = dictionaryEndpoints<Season>('basic/season')
export const rangeEndpoints = dictionaryEndpoints<Range>('basic/ranges')
export const brandEndpoints = dictionaryEndpoints<Brand>('basic/bland')
/** The brand that a style without one gets. */
export const getDefaultBrand = endpoint<Brand>('basic/bland/get/default', { optional: true })
