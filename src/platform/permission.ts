import { showFailToast } from 'vant'
import { isAndroid } from './device'
import { ask } from './dialogs'
import { shell } from './shell/shell'
import { within } from './shell/within'

const PERMISSION_NAMES = {
  CAMERA: '相机',
  WRITE_EXTERNAL_STORAGE: '存储',
  ACCESS_COARSE_LOCATION: '粗略定位',
  ACCESS_FINE_LOCATION: '精准定位',
  READ_CONTACTS: '通讯录',
}

export type PermissionKey = keyof typeof PERMISSION_NAMES

/** Rejects when one is not granted; asks the user nothing. */
export async function checkPermissions(keys: PermissionKey[]): Promise<void> {
  if (!isAndroid()) return
  const { permissions } = shell
  if (!permissions || keys.length === 0) {
    showFailToast('未找到插件，请重试')
    throw new Error('未找到插件，请重试')
  }
  const checks = Promise.all(
    keys.map(
      key =>
        new Promise<void>((resolve, reject) => {
          const name = PERMISSION_NAMES[key]
          const refuse = () => reject(new Error(`未授权${name}权限，请在设置中打开${name}权限`))
          permissions.checkPermission(
            `android.permission.${key}`,
            ({ hasPermission }) => (hasPermission ? resolve() : refuse()),
            refuse,
          )
        }),
    ),
  )
  await within(3000, checks)
}

export interface PermissionQuestion {
  list: PermissionKey[]
  /** Why the permissions are needed. */
  tips: string
  /** Shown when the user declines. */
  errTips: string
}

/** Whether the phone may be used so: the system itself asks for what the user has agreed to. */
export async function askForPermission({ list, tips, errTips }: PermissionQuestion): Promise<boolean> {
  try {
    await checkPermissions(list)
    return true
  } catch {
    const answer = await ask({ message: tips, confirmButtonText: '同意', cancelButtonText: '不同意' })
    if (answer === 'cancel') showFailToast(errTips)
    return answer === 'confirm'
  }
}

export function askForStorage(tips: string) {
  return askForPermission({ list: ['WRITE_EXTERNAL_STORAGE'], tips, errTips: '未获取存储权限' })
}
