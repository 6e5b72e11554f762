import type { EntryField } from './dictionary'

export const nameField = (noun: string, input?: EntryField['input']): EntryField<'name'> => ({
  key: 'name',
  label: `${noun}名称`,
  input: { placeholder: `请输入${noun}`, maxlength: 256, required: true, ...input },
})

export const remarkField: EntryField<'remark'> = {
  key: 'remark',
  label: '备注',
  input: { placeholder: '请输入备注', type: 'textarea', rows: 1, autosize: true },
}

export const orderField: EntryField<'showOrder'> = {
  key: 'showOrder',
  label: '排序',
  initial: 100,
  input: {
    placeholder: '请输入',
    type: 'number',
    maxlength: 8,
    formatter: text => text.replace('-', ''),
  },
}
