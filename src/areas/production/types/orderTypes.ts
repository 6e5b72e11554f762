/*
 * Describes the kinds of production orders as a dictionary: its requests, form fields, texts and
 * the test for enabled entries. The picker at the end is built from the same description, so a
 * change to the calls or to `isEnabled` can reach both the upkeep of the types and the forms that
 * choose one.
 */
import { INPUT_MAX_LEN } from '@/common/constants'
import type { Dictionary } from '@/kit/dictionary/dictionary'
import { dictionaryPicker } from '@/kit/dictionary/dictionaryPicker'
import { nameField, orderField } from '@/kit/dictionary/fields'
import {
  deleteProduceOrderType,
  getProduceOrderTypeList,
  getProduceOrderTypeListAuth,
  insertProduceOrderType,
  updateProduceOrderType,
  type ProduceOrderType,
} from './orderTypes.api'

const typed = { placeholder: '请输入', maxlength: INPUT_MAX_LEN }

export const produceOrderTypes: Dictionary<ProduceOrderType> = {
  noun: '类型',
  title: '订单类型',
  right: 'orderTypeEdit',
  calls: {
    // The body is replaced, not extended: `name` goes out as `searchKey`, empty when absent, and
    // anything else in the body is dropped. Paging and the other parts of the call pass through.
    queryList({ body: { name: searchKey = '' }, ...call }, choosing) {
      const query = choosing ? getProduceOrderTypeList : getProduceOrderTypeListAuth
      return query({ ...call, body: { searchKey } })
    },
    insert: insertProduceOrderType,
    // The server keeps of a type what it is sent, also what nobody edits here.
    update: ({ body }, loaded) => updateProduceOrderType({ body: { ...loaded, ...body } }),
    // Passes on the id alone, whatever else the body holds.
    delete: ({ body: { id } }) => deleteProduceOrderType({ body: { id } }),
  },
  fields: () => [
    nameField('类型', {
      ...typed,
      rules: [{ required: true, message: '请填写类型名称', trigger: 'onChange' }],
    }),
    { key: 'remark', label: '备注', input: typed },
    {
      key: 'category',
      label: '设为分类标签',
      kind: 'switch',
      initial: 0,
      hint: '启用后，生产单列表会出现该分类标签，方便快速筛选查看对应类型生产单',
    },
    { ...orderField, emptied: 0 },
    { key: 'state', label: '启用状态', kind: 'switch', initial: 1 },
  ],
  // A type without a `state` counts as enabled; only an explicit 0 disables it.
  isEnabled: ({ state }) => state !== 0,
  texts: {
    choose: '订单类型',
    added: '保存成功！',
    changed: '保存成功！',
    deleted: '删除成功！',
    deleteQuestion: '确认删除该类型吗？',
    nameMissing: '名称不能为空！',
  },
}

/** Of a form or a filter; `:offered="() => true"` offers disabled types too. */
export const ProduceOrderTypePicker = dictionaryPicker(produceOrderTypes)
