import { INPUT_MAX_LEN } from '@/common/constants'
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField } from '@/kit/dictionary/fields'
import {
  deleteMaterialType,
  getMaterialTypeList,
  insertMaterialType,
  queryMaterialTypesByName,
  updateMaterialType,
  type MaterialType,
} from './classes.api'

const typed = { placeholder: '请输入', maxlength: INPUT_MAX_LEN }

export const materialTypes: Dictionary<MaterialType> = {
  noun: '类型',
  title: '物料类型',
  right: 'materialTypeEdit',
  deleteRight: 'materialCategoryEdit',
  calls: {
    queryList({ body: { name: searchKey = '' }, ...call }, choosing) {
      const query = choosing ? queryMaterialTypesByName : getMaterialTypeList
      return query({ ...call, body: { searchKey } })
    },
    insert: insertMaterialType,
    // The server keeps of a type what it is sent, also what nobody edits here.
    update: ({ body }, loaded) => updateMaterialType({ body: { ...loaded, ...body } }),
    delete: ({ body: { id } }) => deleteMaterialType({ body: { id } }),
  },
  fields: () => [
    nameField('类型', {
      ...typed,
      rules: [{ required: true, message: '请填写类型名称', trigger: 'onChange' }],
    }),
    {
      key: 'enableFabricType',
      label: '面料属性设置',
      kind: 'switch',
      initial: 0,
      help: '启用后，则新增物料时，该物料类型的物料资料可以设置“面料属性”，例如梭织。不同的面料属性、单位会影响自动关联计算足米价、转换系数等。',
    },
    { key: 'remark', label: '备注', kind: 'lines', input: typed },
    orderField,
    { key: 'state', label: '启用状态', kind: 'switch', initial: 1 },
  ],
  isEnabled: ({ state }) => state !== 0,
  texts: {
    choose: '物料类型',
    added: '保存成功！',
    changed: '保存成功！',
    deleted: '删除成功！',
    deleteQuestion: '确认删除该类型吗？',
    nameMissing: '物料名称不能为空！',
  },
}

export const MaterialTypePicker = dictionaryPicker(materialTypes)
