import { computed, ref, watch } from 'vue'
import { alert } from '@/platform/dialogs'
import { checkSkuIsUsed } from './colorsAndSizes.api'
import type { SelectedValueRow } from './selectedValues'
import type { ValueGroups } from './useValueGroups'

/** What is ticked, as whole rows: in the order of the dictionary for a style, else in the order of the taps. */
export function useSelectedValues(
  chosen: readonly SelectedValueRow[],
  groups: ValueGroups,
  ofStyle?: boolean,
) {
  const rows = ref<SelectedValueRow[]>(chosen.map(row => ({ able: true, skuIds: [], ...row })))

  /** With what the dictionary now says. A value that has gone from it stays only while SKUs carry it. */
  function renewed(list: SelectedValueRow[]) {
    return list.flatMap(row => {
      const found = groups.placeOf(row.id)
      if (!found) return row.skuIds?.length ? row : []
      return { ...row, ...found.value, groupName: found.group.name }
    })
  }
  watch(groups.all, () => (rows.value = renewed(rows.value)), { flush: 'sync' })

  function add(ids: number[]) {
    const added = ids.map(id => ({ id, name: '', able: true, skuIds: [] }))
    const next = [...rows.value, ...renewed(added)]
    const placeOf = ({ id }: SelectedValueRow) => groups.placeOf(id)?.place ?? -1
    rows.value = ofStyle ? next.sort((a, b) => placeOf(a) - placeOf(b)) : next
  }

  /** What documents hold already stays; it can only be disabled. */
  async function take(ids: number[]) {
    const asked = rows.value.filter(({ id, skuIds }) => ids.includes(id) && skuIds?.length)
    const answers = await Promise.all(
      asked.map(({ skuIds = [] }) => checkSkuIsUsed({ body: { goodsSkuIds: skuIds } })),
    )
    const used = asked.filter((_, index) => answers[index]?.data.skuIsUsed)
    const gone = ids.filter(id => used.every(row => row.id !== id))
    rows.value = rows.value.filter(({ id }) => !gone.includes(id))
    if (used.length === 0) return
    void alert(`【${used.map(({ name }) => name).join('、')}】已经被使用，无法删除，请进行停用操作`)
  }

  const removals = new Set<Promise<void>>()
  async function remove(ids: number[]) {
    const removal = take(ids)
    removals.add(removal)
    await removal.finally(() => removals.delete(removal))
  }

  return {
    rows,
    /** The ids. One that cannot go stays ticked. */
    ticked: computed({
      get: () => rows.value.map(({ id }) => id),
      set(ids) {
        const before = rows.value.map(({ id }) => id)
        const gone = before.filter(id => !ids.includes(id))
        if (gone.length > 0) void remove(gone)
        else add(ids.filter(id => !before.includes(id)))
      },
    }),
    remove,
    /** Resolves once it is known what can go. */
    removed: () => Promise.all(removals),
    replace(id: number, value: SelectedValueRow) {
      rows.value = rows.value.map(row => (row.id === id ? { ...row, ...value } : row))
    },
    /** Whether a value that SKUs carry makes way for another one, as it did not yet when this began. */
    isReplacing: () =>
      rows.value.some(
        ({ id, originId, skuIds }) =>
          skuIds?.length &&
          originId !== undefined &&
          originId !== id &&
          chosen.every(before => before.id !== id || before.originId !== originId),
      ),
  }
}
