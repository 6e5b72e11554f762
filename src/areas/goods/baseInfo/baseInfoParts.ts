/*
 * Maps each fixed field of a style to the part that enters it. The makers in `partMakers` build
 * most entries; they differ in where the value lives: `inHeader` and `reference` use the header,
 * `inExtra` the extra data. A part gets the whole form and writes its changes straight into it, so
 * the form must be reactive and is shared by all parts. Fields of the company have no entry here,
 * as their columns carry a `definition` instead. Entries that need more than one value, or a rule
 * of their own, are written out by hand.
 */
import { h, type Component } from 'vue'
import {
  BrandPicker,
  ExecuteStandardPicker,
  RangePicker,
  SeasonPicker,
  SecurityTypePicker,
} from '@/areas/basedata'
import { ClientPicker, SupplierPicker } from '@/areas/partner'
import { IMAGE_MAX_COUNT, INPUT_MAX_LEN, PICTURE_MAX_SIZE } from '@/common/constants'
import { cutTwoDecimal } from '@/common/decimals'
import { typedNumber } from '@/kit/fields/typing/typedNumber'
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
import type { BaseInfoField } from './baseInfoColumns'
import { sampleSourceList, SEX_OPTIONS } from './choices'
import {
  bound,
  category,
  inExtra,
  inHeader,
  person,
  reference,
  unique,
  values,
  type Part,
} from './partMakers'
import YearField from './YearField.vue'

const DAY = { title: '选择年月日', placeholder: '请选择' }
/**
 * Tells the user that the date follows the earliest business date of this kind of order until he
 * changes it by hand. The kind is 首单 or 翻单.
 */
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
  // One field for two values of the header: `bound` covers the year, and the half is tied to
  // `yearRanges` by hand. The year 2023 with half 2 means 2023下半年.
  year: ({ form: { header } }) =>
    bound(YearField, header, 'year', {
      half: header.yearRanges,
      'onUpdate:half': (half: 1 | 2) => void (header.yearRanges = half),
    }),
  seasonId: reference(SeasonPicker as Component, 'seasonId', 'seasonName', {
    label: '季节',
    title: '选择季节',
  }),
  // Kept as text, not as a number, so it is limited twice: by the filter on what is typed, and
  // once more on leaving the field.
  gramWeight: ({ form: { header } }) =>
    bound(TextField, header, 'gramWeight', {
      label: '克重(g/㎡)',
      trim: true,
      maxlength: INPUT_MAX_LEN,
      inputmode: 'decimal',
      filter: (text: string) => typedNumber(text, { places: 2 }),
      // `&&=` leaves an empty or missing weight alone, so a field that was only passed through
      // does not turn into the text of some number. The text "0" is truthy and is handled like any
      // other. `String` keeps the value a text, as the field expects.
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
  // The pictures belong to the form itself and not to its header, so `bound` is not used; each
  // change replaces the whole list. The hint spells out its limits by hand: whoever changes
  // `IMAGE_MAX_COUNT` or `PICTURE_MAX_SIZE` has to change it too.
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
  // For reading only, hence no update handler. Without a text the style counts as new, and
  // `BASE_INFO_TEXTS` has the same fallback: the two must stay alike.
  reorderOrderInfo: ({ form: { extra } }) =>
    h(
      TapField,
      { label: '新款/翻单', readonly: true, text: extra.reorderOrderInfo || '新款' },
      {
        // Puts the help beside the label; `inExtra` fills the same slot for its fields.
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
