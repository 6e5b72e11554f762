const settings = import.meta.env

// Texts
export const FINISHE_DTEXT = '加载完毕，无更多数据'
export const CURRENCYSYMBOL = '￥'

// Numbers and dates
export const MAXNINEDIGITNUM = 999999999
/** Stands in for a missing contract delivery time, so that such orders sort last: 2099-12-31 UTC. */
export const MAXDATENUM = 4102358400000
export const minDate = new Date(2020, 0, 1)
export const maxDate = new Date(2029, 11, 31)
/** The start of this run; it does not move on while the app stays open. */
export const today = new Date()
export const minYear = 1900
export const maxYear = 2300
/** The longest date range of a query, in days. */
export const MAXDIFFDAY = 366

// Materials
export const MAXSPECNUM = 50
export const MAXSPECGROUPNUM = 20
export const MAXSKUNUM = 600
export const BARCODE_MAX_LEN = 30
/** What a typed barcode loses: all but visible ASCII characters. */
export const BARCODEREG = /[^!-~]/g

// Inputs
export const DEBOUNCE_DURATION = 500
export const INPUT_MAX_LEN = 255
export const NAME_MAX_LEN = 30
/** Before the id of a custom field in the keys of the goods and design forms. */
export const CUSTOM_FIELD_PREFIX = 'customField-'

// Attachments, sizes in bytes
export const ATTACHEMENT_MAX_SIZE = 50 * 1024 * 1024
export const PICTURE_MAX_SIZE = 10 * 1024 * 1024
export const ATTACHEMENT_MAX_COUNT = 10
export const CUSTOMER_ATTACHEMENT_MAX_COUNT = 50
export const IMAGE_MAX_COUNT = 9

// Sharing
/** Package and activity of the Android app that receives a share. */
export const SOCIALSHARINGTYPE = {
  QQ: 'com.tencent.mobileqq/com.tencent.mobileqq.activity.JumpActivity',
  WeChat: 'com.tencent.mm/com.tencent.mm.ui.tools.ShareImgUI',
  WeChatToTimeLine: 'com.tencent.mm/com.tencent.mm.ui.tools.ShareToTimeLineUI',
  WeWork: 'com.tencent.wework/com.tencent.wework.launch.AppSchemeLaunchActivity',
} as const
export const MINI_SCENE = 1036
/** Account id of the mini program that opens share cards. */
export const MINI_ORIGINID = settings.VITE_MINI_ORIGINID ?? 'gh_3e9a1c0d7b52'
/** The app's download page: where a share card leads when the mini program cannot open. */
export const WEBPAGE_CDN_URL = settings.VITE_DOWNLOAD_PAGE ?? ''

/** The maker's web site: help documents, share logo, video player. */
export const MAKER_SITE = settings.VITE_MAKER_SITE ?? ''
export const helpDocumentUrlList = {
  HELP_ZANDORO_TERMS: `${MAKER_SITE}/mms/front/help/help-id2316.html`,
  HELP_ZANDORO_POLICY: `${MAKER_SITE}/mms/front/help/question-id2279.html`,
}

/** Refresh flags of lists, beside those of the documents. */
export const REFRESHCONSTANTKEY = { DESIGN_ORDER: 'designOrder' } as const
