import { defineAsyncComponent, h, type Component, type PublicProps, type SetupContext, type VNode } from 'vue'
import ListPicker from './ListPicker.vue'
import type { PickerFieldProps } from './pickerField'

interface One<Row> {
  multiple?: false
  modelValue?: Row
  'onUpdate:modelValue'?: (choice: Row | undefined) => void
}

interface Several<Row> {
  multiple: true
  modelValue?: Row[]
  'onUpdate:modelValue'?: (choice: Row[]) => void
}

/** A picker of one row: what its list takes, the settings of its field, and the choice as `v-model`. */
export type OnePicker<ListProps, Row> = ListProps & PickerFieldProps & One<Row>
/** One that can also choose several; the choice is then a list. */
export type AnyPicker<ListProps, Row> = ListProps & PickerFieldProps & (One<Row> | Several<Row>)

interface Given {
  /** Takes `chosen` and answers with `confirm` and `back`. */
  list: Component
  [setting: string]: unknown
}

/** A picker whose list and whose settings are given. Its slot `mark` stands after the label. */
export function pickerWith<Props>(given: Given) {
  const picker = (props: Props, { slots }: Pick<SetupContext, 'slots'>): VNode =>
    h(ListPicker as Component, { ...props, ...given }, slots)
  // Listeners are among the props already.
  return Object.assign(picker, { inheritAttrs: false })
}

type PropsOf<List> = List extends new (...args: never[]) => { $props: infer Props } ? Props : never
type RowOf<Props> = Props extends { onConfirm?: (rows: (infer Row)[]) => unknown } ? Row : never
/** What a list takes, but for what its field sees to. */
type Settings<Props> = Omit<Props, 'chosen' | 'multiple' | 'onBack' | 'onConfirm' | keyof PublicProps>

/**
 * The field that opens a list which is a picker, in one tag:
 *
 *     export const SupplierPicker = pickerOf(() => import('./SupplierSelect.vue'), row => row.supplierName)
 *     <SupplierPicker v-model="order.supplier" label="供应商" offer="factory" />
 */
export function pickerOf<List extends Component>(
  load: () => Promise<{ default: List }>,
  /** What the field shows of a row; its name unless told otherwise. */
  nameOf?: (row: RowOf<PropsOf<List>>) => string,
  /** Settings of the field that the list takes too. */
  shared?: readonly (keyof PickerFieldProps)[],
) {
  type Props = PropsOf<List>
  const list = defineAsyncComponent(load as () => Promise<Component>)
  return pickerWith<
    'multiple' extends keyof Props
      ? AnyPicker<Settings<Props>, RowOf<Props>>
      : OnePicker<Settings<Props>, RowOf<Props>>
  >({ list, nameOf, shared })
}
