import { onActivated, ref } from 'vue'
import { appRuntime } from '@/platform/appRuntime'
import { shell } from '@/platform/shell/shell'
import { checkHotUpdatePackage } from '@/platform/update/hotUpdate'

/** What runs on this phone, and whether something newer waits for it; looked up each time the screen is shown. */
export function useAppVersion() {
  /** Of the web code that has replaced the app's own, such as ".12". */
  const hotVersion = ref('')
  const updatePackage = ref<object | null>(null)

  onActivated(async () => {
    shell.hotUpdate?.getCurrentPackage(
      installed => {
        const label = installed?.label?.replace(/v/i, '')
        hotVersion.value = label ? `.${label}` : ''
      },
      () => {},
    )
    updatePackage.value ??= await checkHotUpdatePackage()
  })
  return { appVersion: appRuntime.appVersion, hotVersion, updatePackage }
}
