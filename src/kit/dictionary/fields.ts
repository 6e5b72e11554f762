/*
 * Ready-made editor lines for the name, remark and sort number of a dictionary.
 */
import type { EntryField } from './dictionary'

/**
 * What is given as input wins over the defaults: a maxlength of 20 replaces 256, while the name
 * stays required.
 */
export const nameField = (noun: string, input?: EntryField['input']): EntryField<'name'> => ({
  key: 'name',
  label: `${noun}名称`,
  input: { placeholder: `请输入${noun}`, maxlength: 256, required: true, ...input },
})

export const remarkField: EntryField<'remark'> = {
  key: 'remark',
  label: '备注',
  kind: 'lines',
  input: { placeholder: '请输入备注' },
}

export const orderField: EntryField<'showOrder'> = {
  key: 'showOrder',
  label: '排序',
  kind: 'order',
  initial: 100,
}
