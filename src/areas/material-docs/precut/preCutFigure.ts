import { h } from 'vue'
import HelpMark from '@/kit/fields/HelpMark.vue'
import type { LineFigure } from '../lines/lineFigures'

/** How many pieces a quantity is enough for; `noun` says what is done with the material. */
export function preCutFigure<Line>(
  noun: '领料' | '发料',
  figure: Pick<LineFigure<Line>, 'field' | 'value' | 'shown' | 'fixed'>,
): LineFigure<Line> {
  const title = `${noun}预裁数`
  const message =
    `将${noun}数作用到商品单品维度，计算出单品预裁数后相加\n` +
    '【商品单品预裁数】=发料数*单品预计用量占比/单品单件用量（含损耗率）'
  const renderHeaderCell = () => [title, h(HelpMark, { title, message })]
  return { ...figure, title, width: 56, noSum: true, renderHeaderCell }
}
