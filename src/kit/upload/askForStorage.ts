import { showFailToast } from 'vant'
import { checkPermissions } from '@/platform/device'
import { ask } from '@/platform/dialogs'

/** Whether files may be read and stored; the system itself asks for what the user has agreed to. */
export async function askForStorage(message: string): Promise<boolean> {
  try {
    await checkPermissions(['WRITE_EXTERNAL_STORAGE'])
    return true
  } catch {
    const answer = await ask({
      message,
      confirmButtonText: '同意',
      cancelButtonText: '不同意',
    })
    if (answer === 'cancel') showFailToast('未获取存储权限')
    return answer === 'confirm'
  }
}
