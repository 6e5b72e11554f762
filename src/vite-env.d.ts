/// <reference types="vite/client" />

interface ImportMetaEnv {
  readonly VITE_SCM_SERVER?: string
  readonly VITE_WEB_HOST?: string
  readonly VITE_CLOUD_SERVER?: string
  readonly VITE_CDN_SERVER?: string
  readonly VITE_CAPTCHA_SERVER?: string
  /** The shell's bridge script, where the page has to load it: first of all. */
  readonly VITE_SHELL_SCRIPT?: string
  readonly VITE_MAKER_DOMAIN?: string
  readonly VITE_VIDEO_HOST?: string
  /** Separated by commas. */
  readonly VITE_IMAGE_HOSTS?: string
  readonly VITE_CAPTCHA_APP_KEY?: string
  readonly VITE_SMS_VERIFY_CODE?: string
  readonly VITE_MAKER_SITE?: string
  readonly VITE_DOWNLOAD_PAGE?: string
  readonly VITE_MINI_ORIGINID?: string
  readonly VITE_LOG_HOST?: string
  readonly VITE_REMOTE_CONFIG?: string
  readonly VITE_TUTORIAL_PAGE?: string
  readonly VITE_WAYBILL_PLATFORM?: string
  readonly VITE_CONSULTANT_NAME?: string
  readonly VITE_CONSULTANT_PHOTO?: string
}
