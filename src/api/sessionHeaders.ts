/**
 * Headers by which the services follow one session across servers. They go out again with the last value
 * that a reply gave, in the case in which it came.
 */
const values = new Map<string, string | undefined>(
  [
    'aLogin',
    'zd_sys',
    'zd_uid',
    'zd_cid',
    'isLoginId',
    'loginDeviceInfo',
    'zd_wwx_agentid',
    'zd_wwx_corpid',
    'zd_wwx_userid',
    'ZDSessionSID',
    'JXSessionSID',
    'TMSSessionSID',
    'TMSAnonSID',
    'tmsALogin',
    'distribution-mid',
    'salerId',
    '_ati',
  ].map(name => [name.toLowerCase(), undefined]),
)

export function rememberSessionHeaders(headers: Record<string, unknown>) {
  for (const [name, value] of Object.entries(headers)) {
    const key = name.toLowerCase()
    if (values.has(key) && typeof value === 'string') values.set(key, value)
  }
}

export const sessionHeaders = () => Object.fromEntries(values)
