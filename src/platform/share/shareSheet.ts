import { SOCIALSHARINGTYPE } from '@/common/constants'
import { shareImageUrl } from '@/common/pictureAddress'
import { isAndroid, isIOS } from '../device'
import { pluginProxy } from '../pluginProxy'
import { shell } from '../shell'

type Share = (success: () => void, failure: () => void) => void

/** Rejects with a text for the user. When he declines the permission he has been told, and nothing follows. */
function shared(share: Share): Promise<void> {
  return new Promise((resolve, reject) => {
    const fail = () => reject(new Error('分享失败'))
    if (shell.socialSharing) share(resolve, fail)
    else fail()
  })
}

/** Shares through one Android app, or through the system's sheet when the target is empty. */
export function shareImagesToApp(target: string, files: string[], message?: string): Promise<void> {
  const toMoments = target === SOCIALSHARINGTYPE.WeChatToTimeLine
  const text = message ? { message } : {}
  return shared((success, failure) => {
    if (files.length === 0) return failure()
    if (isAndroid() && toMoments) {
      pluginProxy.socialsharing('shareMultiImagesToWechatTimeline', { files, ...text }, success, failure)
      return
    }
    const options = {
      files: isIOS() && toMoments ? files.slice(0, 1) : files,
      ...text,
      ...(isAndroid() && target && { appPackageName: target }),
    }
    pluginProxy.socialsharing('shareWithOptions', options, success, failure)
  })
}

const TARGETS: Record<string, string> = {
  friend: SOCIALSHARINGTYPE.WeChat,
  timeline: SOCIALSHARINGTYPE.WeChatToTimeLine,
  qq: SOCIALSHARINGTYPE.QQ,
}

/** Shares pictures by WeChat, in its Moments or by QQ. */
export async function shareImages(kind: 'friend' | 'timeline' | 'qq', images: string[]): Promise<void> {
  if (images.length === 0) throw new Error('请勾选需要分享的图片')
  await shareImagesToApp(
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
export function shareByText({ message, subject, file, url }: Shared): Promise<void> {
  return shared((success, failure) => {
    pluginProxy.socialsharing('share', message, subject, file, url, success, failure)
  })
}
