/*
 * Checks how the items of an uploader become attachment records, for pictures and for files.
 */
import { expect, it } from 'vitest'
import { toFileRecords, toImageRecords } from './attachments'

it('keeps the positions of the files that have an address', () => {
  const items = [
    { url: 'a.png', id: 0, name: '正面', type: 'image' },
    { url: '', fileName: '上传失败' },
    { url: 'b.pdf', fileId: 7, fileName: '工艺单.pdf', type: 'pdf' },
  ]
  // Numbering comes before filtering, so the third file keeps showOrder 2; an id of 0 is kept too.
  expect(toImageRecords(items, 'images', { materialId: 3 })).toEqual([
    { url: 'a.png', id: 0, name: '正面', type: 'image', showOrder: 0, materialId: 3 },
    { url: 'b.pdf', fileId: 7, name: '工艺单.pdf', type: 'pdf', showOrder: 2, materialId: 3 },
  ])
  expect(toFileRecords(items).map(record => record.fileName)).toEqual(['正面', '工艺单.pdf'])
  expect(toFileRecords(undefined)).toEqual([])
})
