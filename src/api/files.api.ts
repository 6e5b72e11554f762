import { endpoint } from './endpoint'

interface FileDescription {
  /** 1 image, 2 video, 3 other. */
  fileType: number
  fileSuffix: string
  moduleFlag: string | number
  fileName: string
  contentType: string
}

/** Where the bytes of a file go; sent back whole to record the file. */
interface SignedUrl {
  signedUrl: string
  url: string
  fileType: number
}

export const getSignedUrl = endpoint<SignedUrl, FileDescription>('common/file/getSignedUrl', {
  always: { hideLoading: true },
})
export const saveFileInfo = endpoint<{ id: number }, SignedUrl>('common/file/saveFileInfo', {
  always: { hideLoading: true },
})
