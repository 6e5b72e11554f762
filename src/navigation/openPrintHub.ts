import type { PrintHubOrder } from '@/common/printTypes'
import { navigate } from './router'

/** Lets the user choose a printer: `openPrintHub({ orderType: 'STORE_TRANSFER', orderSn: 'WLDB260301' })`. */
export const openPrintHub = (order: PrintHubOrder) => navigate('cloudPrint', { params: { order } })
