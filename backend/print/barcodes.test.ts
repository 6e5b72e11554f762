/*
 * Checks the numbering of goods in one running sequence, where each part builds on the codes left
 * by the one before: on from the start code, on from the largest code, and refusal when the
 * numbers run out.
 */
import { expect, it } from 'vitest'
import { goodsNumbering } from '@/areas/print/barcodes/numbering.api'
import { styles } from '../goods/styles'
import { useBackend } from '../testing'

const shown = useBackend()

it('numbers on from the start and from the largest code, and makes none when there are not enough', async () => {
  const strip = (...ids: number[]) => ids.map(id => styles.update(id, { barCode: '' }))
  const codes = (...ids: number[]) => ids.map(id => styles.get(id).barCode)
  const generate = async (startCode: number) => {
    const config = { status: 1, barcodeType: 'ean13', barcodeItem: 1, factoryCode: 69012345, startCode }
    await goodsNumbering.save({ body: config })
    await goodsNumbering.generate({ body: {} })
  }
  // Fills the other blanks, so that only stripped styles lack a code. These texts do not begin
  // with the factory code and so do not affect the count.
  for (const { id, barCode } of styles.all()) if (!barCode) styles.update(id, { barCode: `own ${id}` })

  strip(1, 2)
  await generate(1234)
  // The start code itself is skipped: 69012345, then 1235, then the check digit 9.
  expect(codes(1, 2)).toEqual(['6901234512359', '6901234512366'])
  strip(1)
  // Style 2 still holds 1236, which outweighs the start of 0, so 1237 comes next.
  await generate(0)
  expect(codes(1)).toEqual(['6901234512373'])

  strip(1, 2, 3)
  // 9998 and 9999 go to two styles and the third finds none left; the refusal must also undo the
  // first two.
  await expect(generate(9997)).rejects.toThrow('产品代码已用完')
  expect(codes(1, 2, 3)).toEqual(['', '', ''])
  expect(shown).toEqual(['产品代码已用完，请更换厂商识别码'])
})
