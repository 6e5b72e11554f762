/*
 * Runs the editor, the list and the picker of a dictionary against one made-up dictionary whose
 * calls are mocks. The tests tap and type on the real page, then check what reached the calls and
 * what was emitted. The mocks are shared by all tests: their calls are cleared after each one, and
 * the right to edit and the reply of insert are set anew before each.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { List as VanList } from 'vant'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { noteChange } from '@/api/changes'
import { RequestError } from '@/api/client'
import { backButtonManager } from '@/platform/backButtonManager'
import { useUserStore } from '@/store/user'
import type { Dictionary, Entry } from './dictionary'
import DictionaryEditor from './DictionaryEditor.vue'
import DictionaryList from './DictionaryList.vue'
import DictionarySelect from './DictionarySelect.vue'

interface Part extends Entry {
  state?: number
}

/**
 * One record for each rule: this one cannot be deleted, the second has no restrictions, the third
 * is disabled.
 */
const front = { id: 1, name: '前片', state: 1 }
const sleeve = { id: 2, name: '袖子', state: 1 }
const lining = { id: 3, name: '里布', state: 0 }

const insert = vi.fn()
const remove = vi.fn(async () => {})
const saved = vi.fn()
const leave = vi.fn()

const parts: Dictionary<Part> = {
  noun: '部位',
  right: 'workTicketPartEdit',
  calls: {
    queryList: async () => ({
      data: {
        list: [front, sleeve, lining],
        pager: { page: 1, pageNo: 1, limit: 20, pageCount: 9, totalCount: 170 },
      },
    }),
    insert,
    update: vi.fn(),
    delete: remove,
  },
  // A record without a state counts as enabled.
  isEnabled: ({ state }) => state !== 0,
  undeletable: ({ id }) => (id === front.id ? '系统部位，不可删除' : undefined),
}

beforeEach(() => {
  // The right named by the dictionary; the test without it overwrites this.
  useUserStore().permissions = ['workTicketPartEdit']
  insert.mockResolvedValue({ status: 200, data: 171 })
})
afterEach(() => {
  // Clears the recorded calls, while the implementations given to the mocks stay.
  vi.clearAllMocks()
})

/** Finds by text on the whole page, as popups leave their place. */
async function tap(text: string) {
  const found = [...document.querySelectorAll<HTMLElement>('.van-nav-bar__right, .van-cell, button')]
  // The last match wins, since what opened later stands later on the page and lies on top. Cells
  // hold more than the name, hence only the start is compared. A text that is not found is no
  // error: nothing is tapped, which the tests for forbidden actions rely on.
  found.findLast(({ textContent }) => textContent?.trim().startsWith(text))?.click()
  await flushPromises()
}

async function type(placeholder: string, text: string) {
  // The placeholder must match as a whole, so 请输入 finds the sort number and not the name.
  const [box] = document.querySelectorAll<HTMLInputElement>(`[placeholder="${placeholder}"]`)
  if (!box) throw new Error(`No field ${placeholder}`)
  box.value = text
  // Setting the value by script fires no event, and without one the component would not notice the
  // text.
  box.dispatchEvent(new Event('input'))
  await flushPromises()
}

/**
 * A row without an id is a new record and goes to insert. The editor has to be attached, as taps
 * look for it in the document.
 */
function openEditor(row: Partial<Part>, dictionary: Dictionary<Part> = parts) {
  mount(DictionaryEditor, {
    props: { dictionary, row, onBack: leave, onSaved: saved },
    attachTo: document.body,
  })
}

async function openSelect(props: { multiple?: boolean; chosen?: Part[] }) {
  const list = mount(DictionarySelect, {
    props: { dictionary: parts, ...props },
    attachTo: document.body,
  })
  // Vant's list asks for a page by measuring its place on the screen; the event is sent by hand so
  // that loading does not depend on layout.
  list.findComponent(VanList).vm.$emit('load')
  await flushPromises()
  return list
}

// Outer spaces go and inner ones stay, -15 becomes 15, an emptied sort number is sent as an empty
// text, and a name of spaces alone sends nothing.
it.each([
  [' 袖 口 ', '', { name: '袖 口', remark: '', showOrder: '' }],
  ['袖口', '-15', { name: '袖口', remark: '', showOrder: 15 }],
  ['  ', '100', undefined],
])('saves the name %o with sort number %o as %o', async (name, order, body) => {
  openEditor({})
  await type('请输入部位', name)
  await type('请输入', order)
  await tap('保存')
  expect(insert.mock.calls).toEqual(body ? [[{ body }]] : [])
})

it('sends a record once however often 保存 is tapped, and again after a failure', async () => {
  insert.mockRejectedValueOnce(new RequestError('名称已存在'))
  openEditor({ name: '袖口' })
  await tap('保存')
  expect(saved).not.toHaveBeenCalled()
  // Both clicks happen before either request can be answered; the tap after them comes when the
  // record is already saved.
  await Promise.all([tap('保存'), tap('保存')])
  await tap('保存')
  // One call that failed and one that succeeded, out of four taps.
  expect(insert).toHaveBeenCalledTimes(2)
  expect(saved.mock.calls).toEqual([[expect.objectContaining({ id: 171, name: '袖口' })]])
})

// The answers are functions, so that the rejected promise arises only when something is waiting
// for it.
it.each([
  ['came after the user had gone on', () => ({ status: 200, data: 171 })],
  ['was lost', () => Promise.reject(new RequestError('网络异常', undefined, true))],
])('lists what was saved though the reply %s, and closes nothing else', async (_, answer) => {
  vi.useFakeTimers()
  const queryList = vi.spyOn(parts.calls, 'queryList')
  const list = mount(DictionaryList, { props: { dictionary: parts }, attachTo: document.body })
  await flushPromises()
  let reply: (answer: unknown) => void = () => {}
  const sending = new Promise(resolve => (reply = resolve))
  insert.mockImplementationOnce(() => {
    // The promise is noted as a running change, so that it is known outside of the editor, which
    // is closed before the reply.
    noteChange(sending)
    return sending
  })
  await tap('新增')
  vi.advanceTimersByTime(1)
  await type('请输入部位', '袖口')
  await tap('保存')
  // Goes back while the request is still running; the editor is then opened for another record.
  backButtonManager.popHandler()
  await flushPromises()
  await tap('袖子')
  // Forgets the queries so far: only one made after the reply counts.
  queryList.mockClear()
  reply(answer())
  await vi.advanceTimersByTimeAsync(1000)
  expect(queryList).toHaveBeenCalled()
  // The late reply must not close or refill the editor that now shows the other record.
  expect(list.findComponent(DictionaryEditor).props('row')).toEqual(sleeve)
})

it('deletes after a question, and not what must stay', async () => {
  openEditor(front)
  await tap('删除')
  await tap('确认')
  expect(remove).not.toHaveBeenCalled()
  openEditor(sleeve)
  // The first editor is still on the page; the tap reaches the second because the last match is
  // taken.
  await tap('删除')
  await tap('确认')
  expect(remove).toHaveBeenCalledWith({ body: sleeve })
})

it('changes nothing without the right', async () => {
  useUserStore().permissions = ['workTicketPartGet']
  openEditor(sleeve)
  await tap('保存')
  await tap('删除')
  await tap('确认')
  // The row has an id, so saving would have gone to update.
  expect([parts.calls.update, remove].some(call => vi.mocked(call).mock.calls.length > 0)).toBe(false)
})

// A single choice is confirmed by the tap itself, and tapping the chosen record again gives an
// empty choice. With several, new ones follow those chosen before, and only 确定 hands them over.
it.each([
  { multiple: false, chosen: [front], taps: ['袖子'], rows: [sleeve] },
  { multiple: false, chosen: [sleeve], taps: ['袖子'], rows: [] },
  { multiple: true, chosen: [front], taps: ['袖子', '确定'], rows: [front, sleeve] },
  // A disabled record is not offered, but stays where it was chosen before.
  { multiple: true, chosen: [lining], taps: ['里布', '确定'], rows: [lining] },
])('chooses: $taps after $chosen.0.name, several $multiple', async ({ taps, rows, ...props }) => {
  const list = await openSelect(props)
  for (const text of taps) await tap(text)
  expect(list.emitted('confirm')).toEqual([[rows]])
})

it.each([
  [false, []],
  [true, ['确定']],
])('chooses a record as soon as it was added, several %s', async (multiple, taps) => {
  vi.useFakeTimers()
  const list = await openSelect({ multiple, chosen: [front] })
  await tap('新增')
  // Nobody types in the very moment in which a field appears.
  vi.advanceTimersByTime(1)
  await type('请输入部位', '袖口')
  await tap('保存')
  await vi.advanceTimersByTimeAsync(600)
  for (const text of taps) await tap(text)
  const added = expect.objectContaining({ id: 171, name: '袖口' })
  // The mocked list never contains id 171, so the record must be put together from the typed name
  // and the id in the reply. It replaces a single choice and joins several.
  expect(list.emitted('confirm')).toEqual([[multiple ? [front, added] : [added]]])
})
