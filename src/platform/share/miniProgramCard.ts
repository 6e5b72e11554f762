import { showFailToast } from 'vant'
import type { OrderSignature } from '@/api/account.api'
import type { ApiResponse } from '@/api/reply'
import { MAKER_SITE, MINI_ORIGINID, MINI_SCENE, WEBPAGE_CDN_URL } from '@/common/constants'
import { APP_ONLY } from '../shell/browserPlugins'
import { endBusy, showBusy } from '../busy'
import { errorOf, pluginProxy } from '../shell/pluginProxy'
import { shell } from '../shell/shell'
import { captureElementToImage } from './captureElement'

export interface MiniProgramCard {
  title?: string
  description?: string
  thumb?: string
  /** Opens where the mini program cannot. */
  webpageUrl: string
  /** Account id of the mini program. */
  userName: string
  /** Page of the mini program with its query. */
  path: string
  /** JPEG data URL. */
  hdImageData?: string
}

/** Who has changed his mind knows why nothing was sent. */
function tellRefusal(reason: unknown) {
  const { message } = errorOf(reason)
  if (/取消|cancel/i.test(message)) void endBusy()
  else showFailToast(message || '分享失败')
}

/**
 * Hands the card to WeChat, where the user chooses a chat; false when he declines the permission. Who stays there
 * after sending it brings no answer, so nobody waits for one.
 */
export async function shareMiniProgramCard(card: MiniProgramCard): Promise<boolean> {
  const { title = '', description = '', webpageUrl, userName, path } = card
  const { thumb = `${MAKER_SITE}/m/img/share/logoShare.png`, hdImageData = thumb } = card
  const { wechat } = shell
  const fault = !wechat ? APP_ONLY : !webpageUrl ? '链接无效' : !userName ? '小程序无效' : ''
  if (!wechat || fault) {
    showFailToast(fault)
    throw new Error(fault)
  }

  const media = {
    type: wechat.Type.MINI,
    webpageUrl,
    userName,
    path,
    hdImageData,
    withShareTicket: false,
    miniprogramType: wechat.Mini.RELEASE,
  }
  const message = { message: { title, description, thumb, media }, scene: wechat.Scene.SESSION }
  const { reached } = pluginProxy.wechat('share', message, endBusy, tellRefusal)
  const isSharing = await reached
  // Not before: it would block taps on the question for the permission.
  if (isSharing) showBusy('加载中...', 2000)
  return isSharing
}

type SharedDocument =
  | { formPage: 'productionOrderDetail' | 'outwardDetail' | 'purchaseOrderDetail'; ordersSn: string }
  | { formPage: 'statement'; statement: object }

/** The page on which the mini program shows the document to the partner with the id `sid`. */
export function miniProgramPath(
  document: SharedDocument,
  sid: number | string,
  signed: OrderSignature,
): string {
  const { formPage } = document
  const parameters =
    'statement' in document
      ? `paramStr=${encodeURIComponent(JSON.stringify(document.statement))}`
      : `ordersSn=${document.ordersSn}`
  const signature = signed.signature || signed.Signature
  return (
    `${formPage === 'outwardDetail' ? '/' : ''}pages/role_select/role_select?formPage=${formPage}&${parameters}` +
    `&cid=${signed.cid}&signature=${signature}&signatureTimestamp=${signed.signatureTimestamp}` +
    `&scene=${MINI_SCENE}&sid=${sid}`
  )
}

interface DocumentCard {
  document: SharedDocument
  title: string
  /** The partner who may open it. */
  sid: number | string
  /** What the card shows of the document. */
  sheet: HTMLElement | null | undefined
  /** Asks the server to sign for this document. */
  sign: () => Promise<ApiResponse<OrderSignature>>
}

/** The sheet as a picture; nothing, after telling the user, when it cannot be drawn. */
async function draw(sheet: DocumentCard['sheet']) {
  try {
    if (sheet) return await captureElementToImage(sheet)
  } catch (error) {
    console.warn('The sheet was not drawn', error)
  }
  showFailToast('生成图片失败')
  return undefined
}

/** Shares a document with a partner, who opens it in the mini program. */
export async function shareDocument({ document, title, sid, sheet, sign }: DocumentCard): Promise<boolean> {
  const screen = location.href
  // One after the other: each has its own sign on the screen, and the picture's would wipe away a refusal.
  const { data } = await sign()
  // Whoever has left the document by now would find WeChat over another one.
  if (location.href !== screen) return false
  const hdImageData = await draw(sheet)
  if (!hdImageData) return false
  return shareMiniProgramCard({
    title,
    hdImageData,
    webpageUrl: WEBPAGE_CDN_URL || location.origin,
    userName: MINI_ORIGINID,
    path: miniProgramPath(document, sid, data),
  })
}
