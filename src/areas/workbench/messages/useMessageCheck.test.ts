/*
 * Drives the message check through the card that shows it, with server answers set per test.
 * `showCard` mounts the card inside a `KeepAlive`, because the check runs on activation, and then
 * waits for the calls to settle. The tests compare the badge, the dialog and the calls sent, which
 * together show whether an alerted message was counted as read.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { arrival, useEmptyScreens } from '@/navigation/testing'
import { tap } from '@/platform/testing'
import MessageCard from '../home/MessageCard.vue'
import { showKeptAlive, useServer } from '../testing'
import type { LastMessage, UnAlertMessage } from './messages.api'

useEmptyScreens()
const server = useServer()

const audit: UnAlertMessage = {
  mapId: 5,
  msgId: 1005,
  name: '待审核提示',
  content: '采购单 <b>WLCG1</b>',
  msgKeyword: '{"name":"todoDetail","query":{"id":3}}',
}

/**
 * `text` and `badge` are functions so that each use reads the card as it is then, also after a
 * later check. Runs of white space are folded to keep the markup's layout out of the comparison.
 */
async function showCard(...types: Partial<LastMessage>[]) {
  server.answer({
    'push/message/refreshMessage': null,
    'push/message/queryLastMessageList': types,
    'push/message/updateMessageReadAndAlert': null,
    'push/message/updateMessageAlert': null,
  })
  const card = showKeptAlive(MessageCard)
  await flushPromises()
  return { card, text: () => card.text().replace(/\s+/g, ' '), badge: () => card.find('.van-badge') }
}

it('sums up what is unread, as plain text', async () => {
  // 119 + 0 + 1 makes 120 unread, which the badge caps at 99+. The kind with 0 is filtered out,
  // and the tags must appear as typed.
  const { card, text, badge } = await showCard(
    { msgTypeId: 9, msgTypeName: '审核消息', unReadMessageCount: 119, contentText: '<i>1</i>' },
    { msgTypeId: 1, msgTypeName: '系统消息', unReadMessageCount: 0, content: '已读' },
    { msgTypeId: 10, msgTypeName: '生产消息', unReadMessageCount: 1, content: '交期' },
  )
  expect(text()).toContain('审核消息: <i>1</i>')
  expect(text()).toContain('生产消息: 交期')
  expect(text()).not.toContain('系统消息')
  expect(badge().text()).toBe('99+')

  // The new answer counts from the next call on. Hiding and showing the card activates it again,
  // which sets off that call.
  server.answer({ 'push/message/queryLastMessageList': [] })
  card.show(false)
  await flushPromises()
  card.show(true)
  await flushPromises()
  expect(text()).toBe('赞多供应链管理系统上线')
  expect(badge().exists()).toBe(false)
})

it('alerts one new message, which counts as read, and opens its target', async () => {
  const { badge } = await showCard({ unReadMessageCount: 2, unAlertMessageList: [audit] })
  // 2 unread less the 1 that the alert has marked as read.
  expect(badge().text()).toBe('1')
  expect(server.sentTo('push/message/updateMessageReadAndAlert')).toEqual([{ id: 5, msgId: 1005 }])
  expect(document.querySelector('.van-dialog')?.textContent).toContain('采购单 <b>WLCG1</b>')
  tap('去审核')
  expect(await arrival()).toMatchObject({ name: 'todoDetail', query: { id: 3 } })
})

it('alerts several new messages at once, which stay unread', async () => {
  const { badge } = await showCard(
    { msgTypeId: 1, unReadMessageCount: 1, unAlertMessageList: [audit] },
    { msgTypeId: 2, unReadMessageCount: 3, unAlertMessageList: [{ ...audit, mapId: 6, msgId: 1006 }] },
  )
  // 1 + 3 unread, with nothing taken off, since the dialog only sums the messages up.
  expect(badge().text()).toBe('4')
  expect(document.querySelector('.van-dialog')?.textContent).toContain('您有2条新消息，总共4条未读')
  expect(server.sentTo('push/message/updateMessageAlert')).toEqual([
    {
      unAlertMessageList: [
        { mapId: 5, msgId: 1005 },
        { mapId: 6, msgId: 1006 },
      ],
    },
  ])
  tap('关闭')
})
