/*
 * Holds the refs that a loan form and a return form share, and derives the total, the checks and
 * the common part of the request from them. `verb` only changes the wording of the messages.
 */
import { computed, ref, shallowRef } from 'vue'
import type { ChosenStaff } from '@/areas/account'
import type { UploadItem } from '@/common/attachments'
import { keepDateWithNowTime } from '@/common/dates'
import type { Check } from '@/kit/document/useDocumentEditor'
import { sumOf, type LentSample } from './lentSamples'

/** What is written of a loan and of a return alike. */
export function useLendingForm(verb: '出借' | '归还') {
  const staff = shallowRef<ChosenStaff>()
  const businessTime = ref<number | ''>(Date.now())
  const remark = ref('')
  const files = ref<UploadItem[]>([])
  const samples = ref<LentSample[]>([])
  const total = computed(() => sumOf(samples.value, ({ num }) => num))

  return {
    staff,
    businessTime,
    remark,
    files,
    samples,
    total,
    // Samples and total are checked separately, because a sample can stay in the list with no
    // quantity left.
    checks: (): Check[] => [
      [businessTime.value, `请选择${verb}日期！`],
      [samples.value.length, `请填写${verb}数！`],
      [total.value, `请填写${verb}数量！`],
    ],
    // Evaluated on each call; a cleared date falls back to the present.
    sent: () => ({
      businessTime: keepDateWithNowTime(businessTime.value || Date.now()),
      remark: remark.value,
    }),
  }
}
