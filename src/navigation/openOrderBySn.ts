import { checkMenuSysConfig } from './menuGate'
import { checkAuthorityWithToast } from '@/store/authority'
import { useUserStore } from '@/store/user'
import { ORDER_SN_PREFIXES, type DocumentType, type NumberedRecord } from './orderSnPrefixes'
import { openScreen } from './router'

type Payload = Record<string, unknown>

function documentTypeOf(sn: string | null | undefined) {
  const [prefix = ''] = /^[A-Z]+/.exec(sn ?? '') ?? []
  return ORDER_SN_PREFIXES[prefix]
}

function textOf(type: DocumentType | undefined, record: NumberedRecord) {
  return typeof type?.text === 'function' ? type.text(record) : (type?.text ?? '')
}

async function open(
  sn: string,
  type: DocumentType,
  record: NumberedRecord,
  query: Payload = {},
  params: Payload = {},
) {
  const { numberKey = 'ordersSn', asParam, query: ownQuery, permission = [], gate = {} } = type
  const route = typeof type.route === 'function' ? type.route(record) : type.route
  if (!route || !checkMenuSysConfig(gate, useUserStore().sysConfigMap)) return
  if (!(await checkAuthorityWithToast(permission, Array.isArray(permission)))) return

  const number = numberKey ? { [numberKey]: sn } : {}
  await openScreen(route, {
    query: asParam === 'only' ? {} : { ...number, ...query, ...ownQuery?.(record) },
    params: { ...params, ...(asParam && { ordersSn: sn }) },
  })
}

/**
 * Opens the document that a number names, if the user may see it, and gives the name of its type. The record is
 * the row or document that shows the number; `onlyText` opens nothing.
 */
export function openOrderBySn(
  sn: string | null | undefined,
  record?: object | null,
  query?: Payload,
  params?: Payload,
  onlyText = false,
) {
  const type = documentTypeOf(sn)
  const source: NumberedRecord = record ?? {}
  if (sn && type && !onlyText) void open(sn, type, source, query, params)
  return textOf(type, source)
}

/** Name of the document type behind a row of a stock, account or statement list. */
export function getOrderType(record: { businessSn?: string | null }) {
  return openOrderBySn(record.businessSn, record, {}, {}, true)
}
