/*
 * Builds the parts that enter the fields of a style. Each maker takes what is fixed about a field
 * and returns a component that reads the form and writes changes back into it. `bound` ties one
 * value to one field; `reference` and `category` write an id together with its name, since the
 * name is shown without a lookup. Changing colours or sizes reaches further, into the materials of
 * the style.
 */
import { showToast } from 'vant'
import { h, type Component, type FunctionalComponent } from 'vue'
import { StaffPicker } from '@/areas/account'
import {
  CategoryPicker,
  ColorOrSizePicker,
  type GoodsCategory,
  type SelectedValueRow,
  type ValueType,
} from '@/areas/basedata'
import { named } from '@/common/lists'
import HelpMark from '@/kit/fields/HelpMark.vue'
import { withValues } from '../record/changeValues'
import type { GoodsExtra } from '../record/goodsRecord'
import type { StyleForm, StyleHeader } from '../record/styleForm'
import UniqueField from './UniqueField.vue'

/** Enters one field of a style. */
export type Part = FunctionalComponent<{ form: StyleForm }>
type Props = Record<string, unknown>

/** Binds a field of the kit to one of a record. */
export const bound = <Held extends object>(
  part: Component,
  held: Held,
  field: keyof Held,
  props: Props,
  slots = {},
) =>
  h(
    part,
    {
      ...props,
      modelValue: held[field] ?? '',
      'onUpdate:modelValue': (value: Held[typeof field]) => void (held[field] = value),
    },
    slots,
  )

export const inHeader =
  (part: Component, field: keyof StyleHeader, props: Props): Part =>
  ({ form }) =>
    bound(part, form.header, field, props)

export const inExtra =
  (part: Component, field: keyof GoodsExtra, label: string, props: Props = {}, help = ''): Part =>
  ({ form }) => {
    // Without help this is an empty text, and spreading that adds no slot.
    const mark = help && { mark: () => h(HelpMark, { title: label, message: help }) }
    return bound(part, form.extra, field, { label, ...props }, { ...mark })
  }

/**
 * Only keys of the header that hold a number: `categoryId` fits, `categoryName` does not.
 */
type IdField = keyof {
  [Field in keyof StyleHeader as StyleHeader[Field] extends number | undefined ? Field : never]: 1
}

/** A picker, where the style holds the id and the name beside it. */
export const reference =
  (picker: Component, id: IdField, name: keyof StyleHeader, props: Props): Part =>
  ({ form: { header, defaults } }) =>
    h(picker, {
      ...(id === 'blandId' && defaults.brand && { placeholder: `不选默认${defaults.brand.name}` }),
      ...props,
      modelValue: header[id] ? { id: header[id], name: header[name] ?? '' } : undefined,
      'onUpdate:modelValue': (row?: { id: number; name: string }) =>
        void Object.assign(header, { [id]: row?.id, [name]: row?.name }),
    })

export const person = (label: string, id: IdField, name: keyof StyleHeader) =>
  reference(StaffPicker, id, name, { label, title: `选择${label}`, addAndSelect: true })

/**
 * Counts the empty text alone; an amount of 0 has been entered.
 */
const withoutAmount = ({ bom }: StyleForm) => bom.filter(({ number }) => number === '').length

export const values =
  (type: ValueType, label: string): Part =>
  ({ form }) => {
    const usual = form.defaults[type]
    return h(ColorOrSizePicker, {
      type,
      label,
      ofStyle: true,
      placeholder: usual ? `不选默认${usual.name}` : undefined,
      modelValue: form[`${type}s`],
      'onUpdate:modelValue'(rows: SelectedValueRow[]) {
        // Works out the new state while the form still has the old one, as both messages depend on
        // comparing the two.
        const changed = withValues(form, type, rows)
        // Each colour of the garment may have a fabric in a colour of its own.
        if (type === 'color' && changed.bom.length > form.bom.length)
          showToast('物料用量已带入所选颜色，请核对物料颜色')
        else if (withoutAmount(changed) > withoutAmount(form)) showToast('部分物料用量待填写，请在物料中补填')
        // Has to come last: once the form has taken over the new materials, there is no difference
        // left to tell the user about.
        Object.assign(form, changed)
      },
    })
  }

export const unique =
  (
    field: 'goodsSn' | 'designSn',
    ask: (number: string, id?: number) => Promise<{ data: boolean | null }>,
    props: Props,
  ): Part =>
  ({ form }) =>
    bound(UniqueField, form.header, field, {
      ...props,
      // Passes the style's own id along, so that its present number can be told from one used
      // elsewhere; a new style has none.
      ask: (number: string) => ask(number, form.id),
      taken: form.taken[field],
      'onUpdate:taken': (isTaken: boolean) => void (form.taken[field] = isTaken),
    })

/** The standards of the category go with it. */
export const category: Part = ({ form: { header } }) =>
  h(CategoryPicker as Component, {
    label: '分类',
    title: '选择分类',
    modelValue: named(header.categoryId, header.categoryName),
    'onUpdate:modelValue'(chosen?: GoodsCategory) {
      Object.assign(header, { categoryId: chosen?.id, categoryName: chosen?.name })
      // Clearing the category leaves the standards as they are.
      if (!chosen?.id) return
      const { executeStandardId, executeStandardName, securityTypeId, securityTypeName } = chosen
      // Choosing one overwrites all four, so a category without standards empties those the style
      // had.
      Object.assign(header, { executeStandardId, executeStandardName, securityTypeId, securityTypeName })
    },
  })
