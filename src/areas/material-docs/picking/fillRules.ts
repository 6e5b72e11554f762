import { accAdd, accDiv, accMod, accMul, accSub } from '@/common/decimals'
import { isFabric } from '../lines/documentLine'
import type { PickingEntryLine } from './pickingLines'

/** How the lines of a picking are filled from what its production order needs. */
export const FILL_RULE = { LACKING: 1, ORDERED: 2, CUT: 3 } as const

export const FILL_RULES = [
  { value: FILL_RULE.LACKING, text: '本单缺料数*领料倍率' },
  { value: FILL_RULE.ORDERED, text: '预计总用量(下单数)*领料倍率 - 已领料' },
  { value: FILL_RULE.CUT, text: '预计总用量(裁床数)*领料倍率 - 已领料' },
]

interface Need {
  base: number
  picked: number
  /** In percent. */
  multiplyingPower: number
  roundWay: number
}

/** Up to tens, hundreds or thousands; 0 leaves the quantity as it is. */
const STEPS: Record<number, number> = { 1: 10, 2: 100, 3: 1000 }

export function fillQuantity({ base, picked, multiplyingPower, roundWay }: Need) {
  const raw = accSub(accMul(base, accDiv(multiplyingPower, 100)), picked)
  if (raw <= 0) return 0
  const step = STEPS[roundWay]
  const rest = step ? accMod(raw, step) : 0
  return step && rest ? accAdd(accSub(raw, rest), step) : raw
}

/** Only by what was ordered is fabric picked: the cutting room fetches it before anything else is known. */
export const sparesFabric = (rule: number) => rule !== FILL_RULE.ORDERED

export function quantityByRule(line: PickingEntryLine, rule: number) {
  if (sparesFabric(rule) && isFabric(line)) return 0
  const { needNumber = 0, predictNumber = 0, lackPickNumber = 0, pickNumber: picked = 0 } = line
  const { multiplyingPower = 100, roundWay = 0 } = line
  const rate = { multiplyingPower, roundWay }
  if (rule === FILL_RULE.LACKING) return fillQuantity({ base: lackPickNumber, picked: 0, ...rate })
  return fillQuantity({ base: rule === FILL_RULE.CUT ? predictNumber : needNumber, picked, ...rate })
}
