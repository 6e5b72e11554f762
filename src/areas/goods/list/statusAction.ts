import { showSuccessToast } from 'vant'

/** Takes a row out of use, or puts it back. */
export function statusAction(isOnSale: number | undefined, save: (isOnSale: 0 | 1) => Promise<unknown>) {
  const next = isOnSale === 1 ? 0 : 1
  const text = next ? '启用' : '停用'
  return {
    text,
    danger: !next,
    renews: Boolean(next),
    async act() {
      await save(next)
      showSuccessToast(`${text}成功`)
    },
  }
}
