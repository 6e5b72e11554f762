import { symbolFormatter } from '@/common/inputFilters'
import type { EntryField } from '@/kit/dictionary/dictionary'
import { useUserStore } from '@/store/user'

const CODES = {
  seasonCode: ['季节编号', '季节分类'],
  brandNameCode: ['品牌编号', '品牌分类'],
  categoryCode: ['分类编号', '商品分类'],
} as const

/** The code of a record, where the company builds the numbers of its styles from it. */
export function codeFields(businessField: keyof typeof CODES): EntryField<'code'>[] {
  // The server may send null for a rule without parts.
  const { goodsSnPrefixConfigs: parts } = useUserStore().switches.goodsSnGenerate
  if (!parts?.some(part => part.businessField === businessField)) return []
  const [label, source] = CODES[businessField]
  return [
    {
      key: 'code',
      label,
      help: `自动生成货号时，${source}字段的数据来源，建议与分类名称对应`,
      input: {
        placeholder: '请输入1-4位字母、数字、特殊符号（-）',
        maxlength: 4,
        filter: symbolFormatter,
      },
    },
  ]
}
