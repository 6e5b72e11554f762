import { expect, it } from 'vitest'
import { goodsNumbering } from '@/areas/print/barcodes/numbering.api'
import { styles } from '../goods/styles'
import { useBackend } from '../testing'

const shown = useBackend()
const config = { status: 1, barcodeType: 'ean13', barcodeItem: 1, factoryCode: 69012345 }

it('numbers on from the start and from the largest code, and makes none when there are not enough', async () => {
  const bare = styles
    .all()
    .slice(0, 3)
    .map(({ id }) => id)
  const strip = () => bare.map(id => styles.update(id, { barCode: '' }))
  const codes = () => bare.map(id => styles.get(id).barCode)
  styles.update(5, { barCode: '6901234512366' })

  strip()
  await goodsNumbering.save({ body: { ...config, startCode: 1234 } })
  await goodsNumbering.generate({ body: {} })
  expect(codes()).toEqual(['6901234512373', '6901234512380', '6901234512397'])

  strip()
  await goodsNumbering.save({ body: { ...config, startCode: 9997 } })
  await expect(goodsNumbering.generate({ body: {} })).rejects.toThrow('产品代码已用完')
  expect(codes()).toEqual(['', '', ''])
  expect(shown).toEqual(['产品代码已用完，请更换厂商识别码'])
})
