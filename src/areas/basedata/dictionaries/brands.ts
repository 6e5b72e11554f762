/*
 * Describes brands to the dictionary kit and builds their picker from the same description. On
 * update the loaded record lies beneath the edited body with its `code` blanked, so a code goes
 * out only when the form supplied one.
 */
import { INPUT_MAX_LEN } from '@/common/constants'
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField } from '@/kit/dictionary/fields'
import { codeFields } from './codeFields'
import { brandEndpoints, type Brand } from './dictionaries.api'

const typed = { placeholder: '请输入', maxlength: INPUT_MAX_LEN }

export const brands: Dictionary<Brand> = {
  noun: '品牌',
  right: 'brandEdit',
  calls: {
    ...brandEndpoints,
    // The server keeps of a brand what it is sent, also what nobody edits here.
    update: ({ body }, loaded) => brandEndpoints.update({ body: { ...loaded, code: undefined, ...body } }),
    // Passes on the id alone, whatever else the body carries.
    delete: ({ body: { id } }) => brandEndpoints.delete({ body: { id } }),
  },
  // Built on call rather than on import, because `codeFields` reads the user store, which has to
  // exist by then.
  fields: () => [
    nameField('品牌', {
      ...typed,
      rules: [{ required: true, message: '请填写品牌名称', trigger: 'onChange' }],
    }),
    ...codeFields('brandNameCode'),
    { key: 'description', label: '备注', kind: 'lines', input: typed },
    orderField,
    {
      key: 'isDefault',
      label: '默认',
      kind: 'switch',
      initial: 0,
      help: '设置默认后，新增设计款/商品时自动默认选中',
    },
    { key: 'isShow', label: '启用状态', kind: 'switch', initial: 1 },
  ],
  // Exactly 1 counts: a brand without `isShow` is treated as disabled.
  isEnabled: ({ isShow }) => isShow === 1,
  tags: ({ isDefault }) => (isDefault === 1 ? ['默认'] : []),
  note: ({ description }) => description,
  texts: {
    added: '保存成功！',
    changed: '保存成功！',
    deleted: '删除成功！',
    deleteQuestion: '确认删除该品牌吗？',
  },
}

export const BrandPicker = dictionaryPicker(brands)
