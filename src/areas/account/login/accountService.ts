/** Agreed with the account service: it tells this client's SMS requests from those of scripts. */
export const SMS_VERIFY_CODE = import.meta.env.VITE_SMS_VERIFY_CODE ?? ''

/** This client's key at the slider-captcha service. */
export const CAPTCHA_APP_KEY = import.meta.env.VITE_CAPTCHA_APP_KEY ?? ''
