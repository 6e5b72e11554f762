/*
 * Turns an element of the page into a PDF, stores it on the phone and, if the user agrees, opens
 * the system's share sheet. Failures end in a toast.
 */
import { showFailToast, showToast } from 'vant'
import { blockTaps } from '../blockTaps'
import { ask } from '../dialogs'
import { writeFileToCache } from '../files/writeFileToCache'
import { createPdfFromElement, type PdfOptions } from './createPdfFromElement'
import { shareByText } from './shareSheet'

/** Keeps a PDF on the phone and offers to send it on. */
export async function sharePdf(fileName: string, pdf: Blob): Promise<void> {
  const file = await writeFileToCache(fileName, pdf)
  if (!file) return
  const answer = await ask({
    title: '成功下载PDF',
    message: '可选择不同方式进行分享',
    confirmButtonText: '前往分享',
    confirmButtonColor: '#007cff',
    showCancelButton: false,
    closeOnClickOverlay: true,
  })
  // Closing the dialog leaves the stored file where it is.
  if (answer !== 'confirm') return
  try {
    // False means that nothing was shared, for instance after a declined permission, so no success
    // is claimed.
    if (await shareByText({ file })) showToast('分享成功')
  } catch (error) {
    showFailToast(error instanceof Error ? error.message : '分享失败')
  }
}

/** Sends on what the page shows, as a document. */
export async function shareAsPdf(
  element: HTMLElement | null,
  fileName: string,
  isSplitFn?: PdfOptions['isSplitFn'],
) {
  if (!element) return
  try {
    // Taps are blocked only while the PDF is made, since sharePdf then asks a question that needs
    // one.
    const pdf = await blockTaps('下载中...', () =>
      createPdfFromElement({ element, contentWidth: 560, scale: 1.5, isSplitFn }),
    )
    await sharePdf(fileName, pdf)
  } catch (error) {
    showFailToast(error instanceof Error ? error.message : '生成PDF失败')
  }
}
