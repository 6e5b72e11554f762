import dayjs from 'dayjs'
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { ChosenDepartment, ChosenStaff, Position } from '@/areas/account'
import { endOfDay, formatTime, getRecentDateRange, startOfDay } from '@/common/dates'
import type { FilterBinding } from '@/kit/filter/filterBinding'
import { isFiltered } from '@/kit/filter/filterValues'
import { usePagedList } from '@/kit/list/usePagedList'
import { wholeList } from '@/kit/list/wholeList'
import { useNewDay } from '@/kit/page/useNewDay'
import type { RemunerationItem, RemunerationItemSum, WageOrder, WageQuery } from '../record/wages'
import { querySettlementListByMonth, querySettlementListByOrder } from '../record/wages.api'

export type WageView = 'monthly' | 'quantity'

export interface WageFilter {
  department?: ChosenDepartment
  positions: Position[]
  staff: ChosenStaff[]
  userState: number | ''
  workProcessNameList: string[]
}
export const noWageFilter = (): WageFilter => ({
  positions: [],
  staff: [],
  userState: '',
  workProcessNameList: [],
})

export const monthOf = (day: Date) => formatTime(day, 'YYYYMM')

function firstDays(view: WageView): readonly [Date, Date] {
  const { start, end } = getRecentDateRange(29)
  return view === 'monthly'
    ? [dayjs().startOf('month').toDate(), new Date()]
    : [new Date(start.code), new Date(end.code)]
}

/** Texts and lists without anything in them are not sent; a 0 is. */
const withoutEmpty = (query: object) =>
  Object.fromEntries(
    Object.entries(query).filter(([, value]) => value !== '' && value?.length !== 0),
  ) as unknown as WageQuery

interface Shown {
  sums: Partial<RemunerationItemSum>
  /** What these wages were asked for by: exactly that is settled and paid. */
  query: WageQuery
}

/** The wages of everybody, in a month or by orders. */
export function useWages(view: WageView) {
  /** Until the user has chosen others, they go on with the calendar. */
  const usual = shallowRef(firstDays(view))
  const chosenDays = shallowRef<readonly [Date, Date]>()
  const days = computed({
    get: () => chosenDays.value ?? usual.value,
    set: chosen => (chosenDays.value = chosen),
  })
  /** Of the wages that are no piece wages; it follows the days where they are one month. */
  const chosenMonth = shallowRef<Date>()
  const month = computed({
    get: () => chosenMonth.value ?? usual.value[1],
    set: chosen => (chosenMonth.value = chosen),
  })
  const settleState = ref<number | ''>('')
  const orders = ref<WageOrder[]>([])
  const filter = ref(noWageFilter())
  const filtering = ref(false)

  const query = computed(() => {
    const { department, positions, staff, userState, workProcessNameList } = filter.value
    return withoutEmpty({
      month: monthOf(view === 'monthly' ? days.value[0] : month.value),
      businessBeginTime: startOfDay(days.value[0]),
      businessEndTime: endOfDay(days.value[1]),
      settleState: settleState.value,
      userState,
      departmentIdList: department?.id ? [department.id] : [],
      positionIdList: positions.map(({ id }) => id),
      userIds: staff.map(({ id }) => id),
      workProcessNameList,
      ...(view === 'quantity' && { workTicketVOList: orders.value }),
    })
  })

  type Row = RemunerationItem & { id: number }
  const list = usePagedList<Row, Shown>(async () => {
    if (!dayjs().isSame(usual.value[1], 'day')) usual.value = firstDays(view)
    const asked = query.value
    const ask = view === 'monthly' ? querySettlementListByMonth : querySettlementListByOrder
    const { remunerationItemDTOList = [], remunerationItemSumDTO: sums = {} } = (
      await ask({ body: asked, hideLoading: true })
    ).data
    const rows = remunerationItemDTOList.map(row => ({ ...row, id: row.userDepartmentDTO.userId }))
    const { data } = wholeList(rows)
    return { data: { ...data, extra: { sums, query: asked } } }
  })
  watch(query, () => list.reload())
  useNewDay(() => list.beginnings && list.refresh())

  const panel = reactive({
    modelValue: filter,
    show: filtering,
    get defaults() {
      return noWageFilter()
    },
    'onUpdate:modelValue': (chosen: WageFilter) => void (filter.value = chosen),
    'onUpdate:show': (open: boolean) => void (filtering.value = open),
  }) as FilterBinding<WageFilter>
  const isNarrowed = computed(() => isFiltered(filter.value, noWageFilter()))
  /** Of the wages that can be set, also while the list is on its way. */
  const salaryMonth = () => query.value.month
  /** Whether these wages are still the ones that are looked for. */
  const isAskedFor = (asked: WageQuery) => asked === query.value
  return { days, month, salaryMonth, isAskedFor, settleState, orders, list, panel, filtering, isNarrowed }
}
