import { useUserStore } from '@/store/user'
import { appRuntime } from './appRuntime'
import { deviceUuid, isAndroid } from './device'

/** All that is ever reported: the device in use, and the number of a registration that already has an account. */
type UsageTopic = 'mobileUuid' | 'exist_account_trigger_register'

type UsageRecord = Record<string, string>

interface Tracker {
  add(record: UsageRecord): void
}

const BATCH_SIZE = 10
const BATCH_WAIT = 10_000

export function getLogChannel(): string {
  return isAndroid() ? 'zd-android-scm' : 'zd-ios-scm'
}

/** Sends one batch to the log service, whose host is a setting; nobody waits for the answer. */
function send(records: UsageRecord[]) {
  const host = import.meta.env.VITE_LOG_HOST
  if (!host) return
  const url = `https://${host}/logstores/log_store_tracking/track`
  const body = JSON.stringify({ __logs__: records })
  try {
    if (navigator.sendBeacon?.(`${url}?APIVersion=0.6.0`, body)) return
    const post = new XMLHttpRequest()
    post.open('POST', url)
    post.setRequestHeader('Content-Type', 'application/x-protobuf')
    post.setRequestHeader('x-log-apiversion', '0.6.0')
    post.setRequestHeader('x-log-bodyrawsize', String(body.length))
    post.send(body)
  } catch (error) {
    console.warn(`Usage records could not be sent to ${url}`, error)
  }
}

function createTracker(): Tracker {
  let waiting: UsageRecord[] = []
  let timer: ReturnType<typeof setTimeout> | undefined
  const flush = () => {
    clearTimeout(timer)
    timer = undefined
    if (waiting.length) send(waiting)
    waiting = []
  }
  window.addEventListener('pagehide', flush)
  return {
    add(record) {
      waiting.push(record)
      if (waiting.length >= BATCH_SIZE) flush()
      else timer ??= setTimeout(flush, BATCH_WAIT)
    },
  }
}

let tracker: Tracker | undefined

export function getTracker(): Tracker {
  return (tracker ??= createTracker())
}

/** Reports an event; dropped before the start has made the tracker. */
export function trackLog(topic: UsageTopic, log: string | number, extra = '') {
  tracker?.add({
    client: 'zerare',
    agent: isAndroid() ? 'android' : 'ios',
    appVersion: appRuntime.appVersion,
    topic,
    extra,
    channel: getLogChannel(),
    log: String(log),
    cid: String(useUserStore().userLoginInfo.cid ?? ''),
    uuid: deviceUuid() ?? '0',
  })
}
