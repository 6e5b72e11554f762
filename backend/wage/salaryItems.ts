import type { SalaryItem } from '@/areas/wage'
import { Collection } from '../collection'

interface StoredItem extends SalaryItem {
  id: number
  userId: number
  /** The bookkeeping entry that paid it. */
  businessSn?: string
}

/** What people get beside their pieces, by month. */
export const salaryItems = new Collection<StoredItem>('工资项')
