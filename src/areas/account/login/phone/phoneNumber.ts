import { computed, ref } from 'vue'
import { cellphoneValidate, phoneDigits } from '@/common/inputFilters'
import type { DiallingCode } from './diallingCodes'

/** A phone number with its dialling code; mainland China is the default and has no prefix. */
export function usePhoneNumber() {
  const areaCode = ref('+86')
  const prefix = ref('')
  const digits = ref('')
  const number = computed({
    get: () => digits.value,
    set: typed => (digits.value = phoneDigits(typed)),
  })

  return {
    areaCode,
    number,
    choose({ code, val }: DiallingCode) {
      areaCode.value = code
      prefix.value = val
    },
    isValid: () => cellphoneValidate(number.value, prefix.value),
    /** As the account service takes it: prefix and number, without the leading 0 of a national number. */
    toSubmit: () => (prefix.value ? prefix.value + number.value.replace(/^0/, '') : number.value),
  }
}

export type PhoneNumber = ReturnType<typeof usePhoneNumber>
