import { alert } from '@/platform/dialogs'

/** The lines of the document that is linked take the place of those that are there. */
export const tellReplaced = () =>
  alert({ message: '已自动清空原列表数据并按照新单据更新数据，请核实', confirmButtonText: '好的' })
