import { SOCIALSHARINGTYPE } from '@/common/constants'
import { shareImageUrl } from '@/common/pictureAddress'
import { isAndroid, isIOS } from '../device'
import { answerOf, pluginProxy, type PluginCall } from '../shell/pluginProxy'
import { shell } from '../shell/shell'

const FAILED = '分享失败'

type Share = (success: () => void, failure: () => void) => PluginCall

/** False when the user declines the permission. Rejects with a text for him when the share fails. */
async function shared(share: Share): Promise<boolean> {
  if (!shell.socialSharing) throw new Error(FAILED)
  const isShared = await answerOf<true>((resolve, reject) =>
    share(
      () => resolve(true),
      () => reject(FAILED),
    ),
  )
  return isShared ?? false
}

/** Shares through one Android app, or through the system's sheet when the target is empty. */
export async function shareImagesToApp(target: string, files: string[], message?: string) {
  if (files.length === 0) throw new Error(FAILED)
  const toMoments = target === SOCIALSHARINGTYPE.WeChatToTimeLine
  const text = message ? { message } : {}
  return shared((success, failure) => {
    if (isAndroid() && toMoments) {
      const options = { files, ...text }
      return pluginProxy.socialsharing('shareMultiImagesToWechatTimeline', options, success, failure)
    }
    const options = {
      files: isIOS() && toMoments ? files.slice(0, 1) : files,
      ...text,
      ...(isAndroid() && target && { appPackageName: target }),
    }
    return pluginProxy.socialsharing('shareWithOptions', options, success, failure)
  })
}

const TARGETS: Record<string, string> = {
  friend: SOCIALSHARINGTYPE.WeChat,
  timeline: SOCIALSHARINGTYPE.WeChatToTimeLine,
  qq: SOCIALSHARINGTYPE.QQ,
}

/** Shares pictures by WeChat, in its Moments or by QQ. */
export async function shareImages(kind: 'friend' | 'timeline' | 'qq', images: string[]) {
  if (images.length === 0) throw new Error('请勾选需要分享的图片')
  return shareImagesToApp(
    TARGETS[kind] ?? '',
    images.map(image => shareImageUrl(image, 'download')),
  )
}

interface Shared {
  message?: string
  subject?: string
  /** Address of a file on the phone. */
  file?: string
  url?: string
}

/** Opens the system's share sheet. */
export function shareByText({ message, subject, file, url }: Shared) {
  return shared((success, failure) =>
    pluginProxy.socialsharing('share', message, subject, file, url, success, failure),
  )
}
