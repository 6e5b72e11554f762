/*
 * Mounts the messages of one type on a faked server, opens the single message and taps a button of
 * what appears. The tests then look at the screen arrived at and at the calls that mark a message
 * as read.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { arrival, useEmptyScreens } from '@/navigation/testing'
import { tap } from '@/platform/testing'
import { useServer } from '../testing'
import MessageDetail from './MessageDetail.vue'

useEmptyScreens()
const server = useServer()

/**
 * The defaults are an unread message of type 9, and `message` overrides single fields. Answers are
 * set before mounting, as a call without one never settles.
 */
async function show(message: object, msgTypeId = 9) {
  const list = [{ id: 5, msgId: 1005, name: '待审核提示', content: '采购单', isRead: 0, ...message }]
  server.answer({
    'push/message/queryMessageListByType': { list, pager: { pageCount: 1 } },
    'push/message/updateMessageRead': null,
  })
  const screen = mount(MessageDetail, { props: { msgTypeId }, attachTo: document.body })
  await flushPromises()
  await screen.get('strong').trigger('click')
  await flushPromises()
}
const marked = () => server.sentTo('push/message/updateMessageRead')

it('opens what a message is about, and marks it read', async () => {
  await show({ msgKeyword: '{"name":"todoDetail","query":{"id":3}}' })
  tap('去审核')
  expect(await arrival()).toMatchObject({ name: 'todoDetail', query: { id: 3 } })
  expect(marked()).toEqual([{ id: 5, msgId: 1005 }])
})

// The last value is the number of marks sent. An empty target still gives one, while a target that
// is broken JSON gives none.
it.each([
  ['one that leads nowhere', { name: '提醒', msgKeyword: '' }, 9, '查看详情', 1],
  ['one with a broken target', { name: '提醒', msgKeyword: '{"name' }, 9, '查看详情', 0],
  ['one that was read before', { name: '提醒', isRead: 1 }, 9, '查看详情', 0],
  ['a notice', {}, 20, '关闭', 0],
])('marks %s as read where that is due', async (_what, message, type, button, marks) => {
  await show(message, type)
  tap(button)
  await flushPromises()
  expect(marked()).toHaveLength(marks)
})
