import { showFailToast } from 'vant'
import { checkPermissions } from '@/platform/device'
import { ask } from '@/platform/dialogs'
import { checkAppUpdate } from '@/platform/update/checkAppUpdate'

async function mayStoreUpdate() {
  try {
    await checkPermissions(['WRITE_EXTERNAL_STORAGE'])
    return true
  } catch {
    const answer = await ask({
      message: '为了将应用更新到最新版本，请同意我们获取存储权限',
      confirmButtonText: '同意',
      cancelButtonText: '不同意',
    })
    if (answer === 'cancel') showFailToast('未获取存储权限')
    return answer === 'confirm'
  }
}

/** Brings the client up to date, or gives the newer app to offer. */
export async function findUpdate() {
  return (await mayStoreUpdate()) ? checkAppUpdate() : undefined
}
