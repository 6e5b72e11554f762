import { computed, ref } from 'vue'
import { CURRENCYSYMBOL } from '@/common/constants'
import { plainText, toNumberOrZero } from '@/common/decimals'
import { isIOS } from '@/platform/device'
import { keepTyped } from './keepTyped'
import { numberIn, typedNumber, type NumberRule } from './typedNumber'

/** A missing number is empty, null or undefined. */
export type OptionalNumber = number | '' | null | undefined

/** The keys that can type such numbers. */
export function keypadFor({ minus, places }: NumberRule) {
  // The number pad of iPhones has no minus sign.
  return minus && isIOS() ? 'text' : places ? 'decimal' : 'numeric'
}

/** 1234567.89 is read as 1,234,567.89. */
const grouped = (number: string) => number.replace(/^-?\d+/, whole => whole.replace(/\B(?=(\d{3})+$)/g, ','))

/**
 * The one way from a typed text to the number that is kept. The text is the user's own as long as he types; what
 * the field was given stands in it as it is, whatever could be typed.
 */
export function useTypedNumber(
  given: () => OptionalNumber,
  keep: (number: number | '') => void,
  rule: () => NumberRule,
) {
  const typed = ref<string>()
  const shown = (number: string) => (rule().money && number ? CURRENCYSYMBOL + number : number)

  const text = computed({
    get() {
      const now = plainText(given())
      // What the caller makes of the number counts: he may cap it.
      const own = typed.value
      if (own !== undefined && toNumberOrZero(own) === toNumberOrZero(now)) return shown(own)
      return shown(rule().money ? grouped(now) : now)
    },
    set(now: string) {
      typed.value = now.replace(CURRENCYSYMBOL, '')
      keep(numberIn(typed.value))
    },
  })

  return {
    text,
    /** Nobody types among the commas of ￥1,234,567. */
    enter: () => (typed.value = plainText(given())),
    /** Takes out of the field what it does not keep; for its input event, before anybody reads the text. */
    filter: (event: Event) => keepTyped(event, now => shown(typedNumber(now, rule()))),
    /** 12. becomes 12 once the field is left. */
    leave: () => (typed.value = undefined),
    keypad: computed(() => keypadFor(rule())),
  }
}
