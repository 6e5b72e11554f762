import { getAppPatchVersion } from '@/api/account.api'
import { pause } from '@/common/pause'
import { deviceUuid, isAndroid } from '../device'
import { hasPublisherKey, INSTALL_MODE, shell, SYNC_STATUS, type HotUpdateOptions } from '../shell/shell'
import { syncReactions } from './syncReactions'

const updateDialog: HotUpdateOptions['updateDialog'] = {
  updateTitle: '版本更新',
  mandatoryUpdateMessage: '重要更新！',
  mandatoryContinueButtonLabel: '继续',
  optionalUpdateMessage: '发现增量更新，是否立刻下载安装?',
  optionalInstallButtonLabel: '下载安装',
  optionalIgnoreButtonLabel: '忽略',
  appendReleaseDescription: true,
  descriptionPrefix: ' 新版本特性: ',
}

/** The key under which this phone gets its packages; nothing leaves the choice to the update service. */
async function fetchDeploymentKey(): Promise<string | undefined> {
  await pause(800)
  const uuid = deviceUuid()
  if (!shell.present || !uuid) return undefined
  try {
    const { statusCode, object } = await getAppPatchVersion({ query: { uuid }, hideLoading: true })
    return (statusCode === 1 && object?.deploymentKey) || undefined
  } catch {
    return undefined
  }
}

/** The package that waits for this phone; null when there is none or the service cannot tell. */
export async function checkHotUpdatePackage(): Promise<object | null> {
  const { hotUpdate, updateApp } = shell
  if (!hotUpdate || !updateApp) return null
  const key = await fetchDeploymentKey()
  return new Promise(resolve => hotUpdate.checkForUpdate(resolve, () => resolve(null), key))
}

/** Confirms the running package when no newer one waits; a waiting one is left to the user. */
export async function silentHotUpdateCheck() {
  const { hotUpdate, updateApp, analytics } = shell
  if (!hotUpdate || !updateApp) return
  const key = await fetchDeploymentKey()
  hotUpdate.checkForUpdate(
    waiting => {
      if (!waiting) hotUpdate.notifyApplicationReady()
    },
    () => {},
    key,
  )
  try {
    analytics?.init()
  } catch (error) {
    console.warn('The analytics did not start', error)
  }
}

/** Downloads and installs the waiting package, if any; `quiet` does not mention that there is none. */
export async function startHotUpdate(quiet: boolean) {
  const deploymentKey = await fetchDeploymentKey()
  const { onStatus, onProgress } = syncReactions(quiet)
  const { hotUpdate } = shell
  if (!hotUpdate) return onStatus(SYNC_STATUS.UP_TO_DATE)
  if (!(await hasPublisherKey())) {
    console.error('The shell has no publisher key: packages would be installed unsigned')
    return onStatus(SYNC_STATUS.ERROR)
  }
  const installMode = isAndroid() ? INSTALL_MODE.ON_NEXT_RESTART : INSTALL_MODE.IMMEDIATE
  hotUpdate.sync(onStatus, { installMode, updateDialog, deploymentKey }, onProgress)
}
