interface Period {
  createTimeBegin?: Date | null
  createTimeEnd?: Date | null
}

/** Whether something was booked within the days that a list asks for; a missing bound stays open. */
export const isWithin =
  ({ createTimeBegin, createTimeEnd }: Period) =>
  ({ businessTime }: { businessTime: number }) =>
    businessTime >= Number(createTimeBegin ?? 0) && businessTime < Number(createTimeEnd ?? Infinity)
