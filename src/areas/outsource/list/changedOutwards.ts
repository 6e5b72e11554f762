const changed = new Set<string>()

/** Of the order something came back, or was taken back: the list that it was opened from shows it anew. */
export const noteChangedOutward = (ordersSn: string) => void changed.add(ordersSn)

/** Whether it was changed since it was last asked for. */
export const takeChangedOutward = (ordersSn: string) => changed.delete(ordersSn)
