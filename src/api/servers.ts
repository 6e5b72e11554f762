/**
 * The servers behind the client. Their hosts are settings of the build; an empty host is the one that
 * served the page, which is where the local back end answers.
 */
const hosts = import.meta.env

export const serverConfig = {
  /** Supply-chain back end: all business data. */
  scmServer: hosts.VITE_SCM_SERVER ?? '',
  /** Account service, on the web host: registration and password recovery. */
  webServer: `${hosts.VITE_WEB_HOST ?? ''}/is`,
  /** Cloud service: industries and patch versions. */
  cloudServer: hosts.VITE_CLOUD_SERVER ?? '',
  /** Content server: the remote configuration and the native version file. */
  cdnServer: hosts.VITE_CDN_SERVER ?? '',
  /** Slider captcha, an outside service. */
  captchaServer: hosts.VITE_CAPTCHA_SERVER ?? '',
  /** Web host: the common configuration file. */
  zandoroUrl: hosts.VITE_WEB_HOST ?? '',
}

export type ServerName = keyof typeof serverConfig
