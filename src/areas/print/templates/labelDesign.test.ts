/*
 * Checks how label designs are read and measured: which templates survive, what an item says, its
 * font size and its place. The cases vary one item, which at 4 dots a millimetre stands at 40, 80
 * and measures 40 by 20.
 */
import { expect, it } from 'vitest'
import { fontSize, itemText, placeOf, readTemplates, type LabelItem } from './labelDesign'

const item: LabelItem = { labelName: 'text', x: 10, y: 20, width: 10, height: 5 }

it('leaves out a template that cannot be read, and keeps the others', () => {
  // The expected item lacks both keys, and toEqual does not take null for missing, so reading must
  // drop nulls.
  const unset = { rotation: null, param_pre: null }
  const whole = JSON.stringify({ document: { width: 40, height: 30 }, content: [{ ...item, ...unset }] })
  // The index becomes the id, so only the fourth template, id 3, may remain.
  const templates = ['{', 'null', '{"content":[]}', whole].map((jsonContent, id) => ({
    id,
    name: '',
    templateType: 3,
    jsonContent,
  }))
  const read = readTemplates(templates).map(({ template, design }) => [template.id, design.items])
  expect(read).toEqual([[3, [item]]])
})

it.each([
  [{ content: '洗水唛' }, '洗水唛'],
  [{ content: '黑色', param: 'color', param_pre: '颜色 ' }, '颜色 <黑色>'],
  [
    { paramList: [{ text: '尺码' }, { param_pre: '/', text: '数量', param_suffix: '件' }] },
    '<尺码>/<数量>件',
  ],
])('writes %o', (fields, text) => {
  expect(itemText({ ...item, ...fields })).toBe(text)
})

// MUL_9 is outside 1 to 4 and counts as 5, like a missing value: 5 × 8 = 40.
it.each([
  ['SIMPLIFIED_CHINESE', 'MUL_3', 36],
  ['SIMPLIFIED_CHINESE', undefined, 60],
  ['SIMPLIFIED_CHINESE_16', 'MUL_2', 16],
  ['SIMPLIFIED_CHINESE_16', 'MUL_9', 40],
])('writes %s %s in %i dots', (font, xMultiplication, size) => {
  expect(fontSize({ ...item, font, xMultiplication })).toBe(size)
})

// The middle is 40 + 20, 80 + 10. The barcode is 10 dots taller for its digits.
it('turns a barcode about its corner, all else about its middle', () => {
  const turned = { ...item, rotation: 'ROTATION_90' }
  expect(placeOf(turned)).toMatchObject({ height: 20, transform: 'rotate(90 60 90)' })
  expect(placeOf({ ...turned, labelName: 'barcode' })).toMatchObject({
    height: 30,
    transform: 'rotate(90 40 80)',
  })
})
