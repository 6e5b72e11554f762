import { computed, toValue, type MaybeRef } from 'vue'
import { named } from '@/common/lists'

/** The fields of a record that can hold an id or a name. */
type FieldsFor<Form, Value> = {
  [Field in keyof Form]-?: Value extends Form[Field] ? Field : never
}[keyof Form]

/**
 * The row for a picker, where a record holds only its id and its name; 0 and '' for none:
 * `const salesman = useHeldRow(form, 'salesmanUserId', 'salesmanUserName')`.
 */
export function useHeldRow<Form extends object>(
  form: MaybeRef<Form>,
  idField: FieldsFor<Form, number>,
  nameField: FieldsFor<Form, string>,
) {
  return computed({
    get() {
      const held = toValue(form)
      return named(held[idField] as number | undefined, held[nameField] as string | undefined)
    },
    set(row: { id: number; name: string } | undefined) {
      Object.assign(toValue(form), { [idField]: row?.id ?? 0, [nameField]: row?.name ?? '' })
    },
  })
}
