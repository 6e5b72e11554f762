/*
 * Keeps the cloud printers in one collection that starts with four of them, and serves listing,
 * saving and deleting.
 */
import { deletePrinter, queryPrinterList, savePrinter, type CloudPrinter } from '@/areas/print/printing.api'
import { Collection } from '../collection'
import { serve } from '../serve'

const READY = { statusCode: 1, statusMsg: '在线' }
const OUT_OF_PAPER = { statusCode: 2, statusMsg: '缺纸' }
const OUT_OF_REACH = { statusCode: 3, statusMsg: '离线' }

const brand = '云标签'
export const printers = new Collection<CloudPrinter>('打印机', [
  { id: 1, name: '裁床菲票打印机', deviceId: '960250118', checkCode: '7K2M', brand, ...READY },
  { id: 2, name: '面辅料仓打印机', deviceId: '960250126', checkCode: '4QXD', brand, ...READY },
  { id: 3, name: '成品仓打印机', deviceId: '960250133', checkCode: 'P9T3', brand, ...OUT_OF_PAPER },
  { id: 4, name: '办公室打印机', deviceId: '960249907', checkCode: 'W6HB', brand, ...OUT_OF_REACH },
])

serve(queryPrinterList, () => printers.all())
serve(savePrinter, ({ body: { id, name, deviceId, checkCode } }) => {
  // With an id just the name changes; a deviceId or checkCode that is sent along is passed over.
  if (id) return void printers.update(id, { name })
  // Has to run before the insert, or the new printer would be found as its own twin.
  printers.refuseTwin('deviceId', deviceId, '打印机')
  // A new printer starts as READY, as no real device is asked for its state.
  printers.insert({ name, deviceId, checkCode, brand, ...READY })
})
serve(deletePrinter, ({ query }) => printers.delete(Number(query.id)))
