import { h, type Component, type FunctionalComponent } from 'vue'
import { StaffPicker } from '@/areas/account'
import {
  BrandPicker,
  CategoryPicker,
  ColorOrSizePicker,
  ExecuteStandardPicker,
  RangePicker,
  SeasonPicker,
  SecurityTypePicker,
  type GoodsCategory,
  type SelectedValueRow,
  type ValueType,
} from '@/areas/basedata'
import { ClientPicker, SupplierPicker } from '@/areas/partner'
import { IMAGE_MAX_COUNT, INPUT_MAX_LEN, PICTURE_MAX_SIZE } from '@/common/constants'
import { cutTwoDecimal } from '@/common/decimals'
import { removeChinese } from '@/common/inputFilters'
import DateField from '@/kit/dates/DateField.vue'
import CodeField from '@/kit/fields/CodeField.vue'
import HelpMark from '@/kit/fields/HelpMark.vue'
import NumberField from '@/kit/fields/NumberField.vue'
import SwitchField from '@/kit/fields/SwitchField.vue'
import TapField from '@/kit/fields/TapField.vue'
import TextField from '@/kit/fields/TextField.vue'
import OptionPicker from '@/kit/picker/OptionPicker.vue'
import AttachmentField from '@/kit/upload/AttachmentField.vue'
import { isDesignSnTaken, isGoodsSnTaken } from '../goods.api'
import { withValues } from '../record/changeValues'
import type { GoodsExtra } from '../record/goodsRecord'
import type { StyleForm, StyleHeader } from '../record/styleForm'
import type { BaseInfoField } from './baseInfoColumns'
import { sampleSourceList, SEX_OPTIONS } from './choices'
import UniqueField from './UniqueField.vue'
import YearField from './YearField.vue'

type Part = FunctionalComponent<{ form: StyleForm }>
type Props = Record<string, unknown>

/** Binds a field of the kit to one of a record. */
const bound = <Held extends object>(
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

const inHeader =
  (part: Component, field: keyof StyleHeader, props: Props): Part =>
  ({ form }) =>
    bound(part, form.header, field, props)

const inExtra =
  (part: Component, field: keyof GoodsExtra, label: string, props: Props = {}, help = ''): Part =>
  ({ form }) => {
    const mark = help && { mark: () => h(HelpMark, { title: label, message: help }) }
    return bound(part, form.extra, field, { label, ...props }, { ...mark })
  }

type IdField = keyof {
  [Field in keyof StyleHeader as StyleHeader[Field] extends number | undefined ? Field : never]: 1
}

/** A picker, where the style holds the id and the name beside it. */
const reference =
  (picker: Component, id: IdField, name: keyof StyleHeader, props: Props): Part =>
  ({ form: { header, defaults } }) =>
    h(picker, {
      ...(id === 'blandId' && defaults.brand && { placeholder: `不选默认${defaults.brand.name}` }),
      ...props,
      modelValue: header[id] ? { id: header[id], name: header[name] ?? '' } : undefined,
      'onUpdate:modelValue': (row?: { id: number; name: string }) =>
        void Object.assign(header, { [id]: row?.id, [name]: row?.name }),
    })

const person = (label: string, id: IdField, name: keyof StyleHeader) =>
  reference(StaffPicker, id, name, { label, title: `选择${label}`, addAndSelect: true })

const values =
  (type: ValueType, label: string): Part =>
  ({ form }) => {
    const usual = form.defaults[type]
    return h(ColorOrSizePicker, {
      type,
      label,
      ofStyle: true,
      placeholder: usual ? `不选默认${usual.name}` : undefined,
      modelValue: form[`${type}s`],
      'onUpdate:modelValue': (rows: SelectedValueRow[]) =>
        void Object.assign(form, withValues(form, type, rows)),
    })
  }

const unique =
  (
    field: 'goodsSn' | 'designSn',
    ask: (number: string, id?: number) => Promise<{ data: boolean | null }>,
    props: Props,
  ): Part =>
  ({ form }) =>
    bound(UniqueField, form.header, field, {
      ...props,
      ask: (number: string) => ask(number, form.id),
      taken: form.taken[field],
      'onUpdate:taken': (isTaken: boolean) => void (form.taken[field] = isTaken),
    })

/** The standards of the category go with it. */
const category: Part = ({ form: { header } }) =>
  h(CategoryPicker as Component, {
    label: '分类',
    title: '选择分类',
    modelValue: header.categoryId ? { id: header.categoryId, name: header.categoryName ?? '' } : undefined,
    'onUpdate:modelValue'(chosen?: GoodsCategory) {
      Object.assign(header, { categoryId: chosen?.id, categoryName: chosen?.name })
      if (!chosen?.id) return
      const { executeStandardId, executeStandardName, securityTypeId, securityTypeName } = chosen
      Object.assign(header, { executeStandardId, executeStandardName, securityTypeId, securityTypeName })
    },
  })

const DAY = { title: '选择年月日', placeholder: '请选择' }
const KEPT = (kind: string) => `默认同步商品${kind}类型最早业务日期，若手动修改则不再同步`

/** How each field is entered. */
export const BASE_INFO_PARTS: Record<BaseInfoField, Part> = {
  name: inHeader(TextField, 'name', {
    label: '商品名称',
    required: true,
    trim: true,
    multiline: true,
    maxlength: 256,
  }),
  goodsSn: unique('goodsSn', (goodsSn, id) => isGoodsSnTaken({ body: { goodsSn, id } }), {
    label: '货号',
    required: true,
    scans: true,
    maxlength: 256,
    message: '货号已被占用，请更换',
  }),
  colorList: values('color', '颜色'),
  sizeList: values('size', '尺码'),
  sampleSource: inHeader(OptionPicker, 'sampleSource', {
    label: '来源',
    title: '选择来源',
    options: sampleSourceList,
  }),
  designSn: unique('designSn', (designSn, id) => isDesignSnTaken({ body: { designSn, id } }), {
    label: '设计款号',
    maxlength: 32,
    message: '设计款号已被占用，请更换',
  }),
  // Older numbers with Chinese letters stay as they are.
  supplierSn: ({ form }) =>
    bound(CodeField, form.header, 'supplierSn', {
      label: '供应商货号',
      maxlength: 256,
      filter: form.id ? undefined : removeChinese,
    }),
  devTime: inHeader(DateField, 'devTime', { label: '开发日期', ...DAY }),
  clientId: reference(ClientPicker, 'clientId', 'clientName', { label: '客户', title: '选择客户' }),
  customDesignSn: inExtra(TextField, 'customDesignSn', '客户款号', { trim: true, maxlength: INPUT_MAX_LEN }),
  blandId: reference(BrandPicker as Component, 'blandId', 'blandName', { label: '品牌', title: '选择品牌' }),
  categoryId: category,
  sex: inHeader(OptionPicker, 'sex', {
    label: '性别',
    title: '选择性别',
    options: SEX_OPTIONS,
  }),
  year: ({ form: { header } }) =>
    bound(YearField, header, 'year', {
      half: header.yearRanges,
      'onUpdate:half': (half: 1 | 2) => void (header.yearRanges = half),
    }),
  seasonId: reference(SeasonPicker as Component, 'seasonId', 'seasonName', {
    label: '季节',
    title: '选择季节',
  }),
  gramWeight: ({ form: { header } }) =>
    bound(TextField, header, 'gramWeight', {
      label: '克重(g/㎡)',
      trim: true,
      maxlength: INPUT_MAX_LEN,
      inputmode: 'decimal',
      onBlur: () => void (header.gramWeight &&= String(cutTwoDecimal(header.gramWeight))),
    }),
  composition: inHeader(TextField, 'composition', { label: '成分', trim: true, maxlength: 50 }),
  rangesId: reference(RangePicker as Component, 'rangesId', 'rangesName', {
    label: '波段',
    title: '选择波段',
  }),
  designer: person('设计师', 'designer', 'designerName'),
  patternMakerId: person('打版师', 'patternMakerId', 'patternMakerName'),
  factoryId: reference(SupplierPicker, 'factoryId', 'factoryName', {
    label: '加工厂',
    title: '选择加工厂',
    offer: 'factory',
  }),
  followerId: person('跟单员', 'followerId', 'followerName'),
  executeStandardId: reference(
    ExecuteStandardPicker as Component,
    'executeStandardId',
    'executeStandardName',
    {
      label: '执行标准',
      title: '选择执行标准',
    },
  ),
  securityTypeId: reference(SecurityTypePicker as Component, 'securityTypeId', 'securityTypeName', {
    label: '安全类别',
    title: '选择安全类别',
  }),
  remark: inHeader(TextField, 'remark', { label: '备注', multiline: true, maxlength: 256 }),
  syncIs: inHeader(SwitchField, 'syncIs', { label: '同步进销存' }),
  isOnSale: inHeader(SwitchField, 'isOnSale', { label: '启用状态' }),
  image: ({ form }) =>
    h(AttachmentField, {
      label: '图片',
      accept: 'image/*',
      maxCount: IMAGE_MAX_COUNT,
      maxSize: PICTURE_MAX_SIZE,
      showCamera: true,
      hint: '不超过10M，最多9张',
      fileList: form.pictures,
      'onUpdate:fileList': files => void (form.pictures = files),
    }),
  reorderOrderInfo: ({ form: { extra } }) =>
    h(
      TapField,
      { label: '新款/翻单', readonly: true, text: extra.reorderOrderInfo || '新款' },
      {
        mark: () =>
          h(HelpMark, {
            title: '新款/翻单',
            message: '【新款/翻单】未出现翻单生产单时显示：新款。出现翻单时显示：翻单，x次',
          }),
      },
    ),
  firstOrderCount: inExtra(NumberField, 'firstOrderCount', '预计首单数量'),
  firstOrderTime: inExtra(DateField, 'firstOrderTime', '首单日期', DAY, KEPT('首单')),
  reorderOrderTime: inExtra(DateField, 'reorderOrderTime', '首翻日期', DAY, KEPT('翻单')),
}
