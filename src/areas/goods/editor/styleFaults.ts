/*
 * Checks a style in a fixed order and hands back the first fault with its section, or undefined
 * when there is none. Saving in useStyleEditor stops at a fault, shows its text and passes the
 * section on.
 */
import { styleNodeFault } from '@/areas/nodes'
import { colorsOf, sizesOf, type StyleForm } from '../record/styleForm'
import { takenKeys } from './barcodes'

export type StyleSection =
  'basic' | 'price' | 'material' | 'productionNode' | 'barCode' | 'storehousePosition' | 'attachment'

/** What keeps a style from being saved, and where it is mended. */
export function faultOf(style: StyleForm): [text: string, section: StyleSection] | undefined {
  const { header, taken } = style
  if (!header.name.trim()) return ['商品名称必填!', 'basic']
  if (!header.goodsSn.trim()) return ['货号必填!', 'basic']
  if (taken.designSn) return ['设计款号存在占用,请更换!', 'basic']
  if (colorsOf(style).length === 0) return ['颜色必须选择！', 'basic']
  if (sizesOf(style).length === 0) return ['尺码必须选择！', 'basic']
  if (taken.goodsSn) return ['货号已被占用，请更换!', 'basic']
  if (taken.barCode) return ['商品条码已被占用，请更换!', 'barCode']
  // Counts only while the style uses SKU barcodes; takenKeys skips disabled colours and sizes, so
  // these do not block saving.
  if (header.enableSkuBarCode && takenKeys(style).length > 0) return ['单品条码存在占用,请更换!', 'barCode']
  const nodeFault = styleNodeFault(style.nodes)
  return nodeFault ? [nodeFault, 'productionNode'] : undefined
}
