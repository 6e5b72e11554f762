import { INPUT_MAX_LEN } from '@/common/constants'
import { cellphoneValidate } from '@/common/inputFilters'
import { refuse } from '../serve'

/** What a supplier or client cannot be reached by. */
export function checkContact({ cellphone, address = '' }: { cellphone?: string; address?: string }) {
  if (cellphone && !cellphoneValidate(cellphone)) refuse('手机号格式不正确')
  if (address.length > INPUT_MAX_LEN) refuse(`详细地址不能超过${INPUT_MAX_LEN}个字`)
}
