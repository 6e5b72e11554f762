/*
 * Drives the settings page against a faked http.request, from a click to the request body and back
 * to what the rows show. Reading the settings returns `stored`, other calls return `reply`, and
 * the entries of each save are collected in `saved`. Fake timers hold the debounce, so a change is
 * sent after pause() and not before. A save is followed by a reload, so `stored` decides what the
 * page shows afterwards, whatever was clicked.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { queryCompanyConfigList, type CompanyConfigEntry } from '@/api/company.api'
import { connectQuietly } from '@/api/testing'
import { http } from '@/api/transport'
import { DEBOUNCE_DURATION } from '@/common/constants'
import { tap } from '@/platform/testing'
import { useUserStore } from '@/store/user'
import { saveCompanyConfig, type ChangedEntry } from './companyConfig.api'
import SystemControl from './SystemControl.vue'

let stored: CompanyConfigEntry[]
/**
 * One element for each save request, holding the entries that went out together. Its length
 * therefore counts requests, not changes.
 */
let saved: ChangedEntry[][]
let reply: object

/**
 * Compares the end of the address, so whatever base stands before the path does not matter.
 */
const isCall = (url = '', { path }: { path: string }) => url.endsWith(path)

beforeEach(() => {
  vi.useFakeTimers()
  // Without this permission the save stops before any request. The last test replaces it to check
  // just that.
  Object.assign(useUserStore(), { permissions: ['systemConfigEdit'], userLoginInfo: { token: 'T' } })
  stored = []
  saved = []
  reply = { status: 200, data: null }
  connectQuietly()
  vi.spyOn(http, 'request').mockImplementation(async ({ url, data }) => {
    // Object() turns an absent body into an empty object, so that reading the list from it can't
    // throw.
    if (isCall(url, saveCompanyConfig)) saved.push(Object(data).companyConfigList)
    return { headers: {}, data: isCall(url, queryCompanyConfigList) ? { status: 200, data: stored } : reply }
  })
})
afterEach(() => {
  vi.restoreAllMocks()
})

function open() {
  const page = mount(SystemControl, { attachTo: document.body })
  const row = (title: string) => {
    // The title must match exactly: '超量汇报' is also part of '节点超量汇报默认值', which stands earlier in
    // the list and would be found instead.
    const found = page.findAll('.van-cell').find(cell => cell.find('.van-cell__title span').text() === title)
    if (!found) throw new Error(`No row ${title}`)
    return found
  }
  return {
    row,
    isOn: (title: string) => row(title).get('[role=switch]').attributes('aria-checked') === 'true',
    async toggle(title: string) {
      await row(title).get('[role=switch]').trigger('click')
      // Lets promises and rendering settle without moving the fake clock, so the debounce is still
      // pending afterwards.
      await flushPromises()
    },
  }
}

/**
 * Lets the debounce run out, then waits for the save and the reload that follows it.
 */
async function pause() {
  await vi.advanceTimersByTimeAsync(DEBOUNCE_DURATION)
  await flushPromises()
}

it('saves switches that are turned one right after the other together, and shows what the server keeps', async () => {
  const { toggle, isOn } = open()
  await toggle('入库需要复核')
  await toggle('自动结束生产单')
  expect(saved).toEqual([])
  // Set before the save goes out, because the reload after it reads this. The server keeps one of
  // the two changes, so the other switch must fall back to off although the save succeeded.
  stored = [{ configKey: 'recheckStoreIn', configValue: '1', enable: 1 }]
  await pause()
  expect(saved).toEqual([
    [
      { configKey: 'recheckStoreIn', configValue: 1, enable: 1, name: '入库需要复核' },
      { configKey: 'autoFinishProduceOrder', configValue: 1, enable: 1, name: '自动结束生产单' },
    ],
  ])
  expect([isOn('入库需要复核'), isOn('自动结束生产单')]).toEqual([true, false])
})

it('keeps a choice made while an earlier one is on its way', async () => {
  const { toggle, isOn } = open()
  await toggle('入库需要复核')
  // The synchronous call starts the save but doesn't wait for its answers, so the next toggle
  // happens while the first request is under way.
  vi.advanceTimersByTime(DEBOUNCE_DURATION)
  await toggle('自动结束生产单')
  expect(saved).toHaveLength(1)
  expect(isOn('自动结束生产单')).toBe(true)
  await pause()
  // One entry: the first change was dropped once its own save was through, while the second was
  // not part of that save and stayed.
  expect(saved[1]).toMatchObject([{ configKey: 'autoFinishProduceOrder', configValue: 1 }])
})

// The limit loses its leading zero and its third decimal and goes out as a bare number. Text
// without a digit becomes an empty JSON string, not 0.
it.each([
  ['012.345', '12.34'],
  ['', '""'],
  ['.', '""'],
])('sends the excess rule with its switch, a limit typed as 「%s」 as %s', async (typed, excessLimit) => {
  const { row } = open()
  await row('超量汇报').get('input').setValue(typed)
  await pause()
  // The limit alone was edited, yet the switch goes with it. Neither entry carries `enable`:
  // configEntry leaves it out for this switch, and the rule object has no such field.
  expect(saved).toEqual([
    [
      { configKey: 'nodeExcessReportDefaultSwitch', configValue: 1, name: '节点超量汇报默认值' },
      {
        configKey: 'nodeExcessReportDefaultValue',
        configValue: `{"excessType":"cutBedNumber","excessLimit":${excessLimit},"excessHandle":"ban"}`,
        name: '超量汇报',
      },
    ],
  ])
})

it('keeps a limit that is being typed while the settings are loaded anew', async () => {
  const { row, toggle } = open()
  await toggle('入库需要复核')
  const limit = row('超量汇报').get('input')
  limit.element.value = '12'
  // Fires input without a change event, as while somebody is still typing. The reload after the
  // other switch's save must not write the old limit over this text.
  await limit.trigger('input')
  await pause()
  expect(saved).toHaveLength(1)
  expect(limit.element.value).toBe('12')
})

it('saves a rule for batch numbers as text, and whether it is used beside it', async () => {
  const { toggle } = open()
  await toggle('生产批次号')
  await pause()
  // Prefix, type and length come from the defaults, as nothing is stored. The toggle alters
  // `enable`, which is sent inside the text and again beside it.
  const configValue = '{"prefix":"SC","type":2,"length":4,"enable":1}'
  expect(saved).toEqual([
    [{ configKey: 'produceBatchSnGenerate', configValue, enable: 1, name: '生产批次号' }],
  ])
})

it('asks before an audit ends, and leaves it on when the answer is no', async () => {
  // The page reads the settings from the store, so the starting state goes there. `stored` would
  // count after a save.
  useUserStore().sysConfigList = [{ configKey: 'isOpenWorkProcessEditAudit', configValue: '1' }]
  const { toggle, isOn } = open()
  await toggle('工序审核')
  tap('取消')
  // The debounce time passes here too, to show that a refused change was not merely waiting to be
  // sent.
  await pause()
  expect([isOn('工序审核'), saved]).toEqual([true, []])
  await toggle('工序审核')
  tap('确认关闭')
  await pause()
  expect(saved).toHaveLength(1)
})

it('puts back what the server refuses to change', async () => {
  reply = { status: 400, message: '保存失败' }
  const { toggle, isOn } = open()
  await toggle('入库需要复核')
  // The switch moves at once, ahead of the server. After the refusal the reload finds nothing
  // stored, which takes it back to off.
  expect(isOn('入库需要复核')).toBe(true)
  await pause()
  expect(isOn('入库需要复核')).toBe(false)
})

it('points to the documents that must be audited first', async () => {
  reply = { status: 200, data: { doTings: 'finishMaterialIssueOrderAudit' } }
  // The store and the server hold the same list, so the reload after the save changes nothing. The
  // audit isn't listed and is on by default.
  useUserStore().sysConfigList = stored = [{ configKey: 'isOpenMaterialIssue', configValue: '1' }]
  const { toggle, isOn } = open()
  await toggle('发料/补料审核')
  await pause()
  expect(document.body.textContent).toContain('存在待审核的单据，请先审核完毕再操作关闭')
  expect(isOn('发料/补料审核')).toBe(true)
  // Answers the open question, so that its dialog doesn't stay behind in the document.
  tap('取消')
})

it('sends nothing for who may not edit', async () => {
  useUserStore().permissions = ['systemConfigGet']
  const { row, toggle, isOn } = open()
  await toggle('入库需要复核')
  expect(isOn('入库需要复核')).toBe(false)
  await row('价格小数位').get('button').trigger('click')
  // Index 1 is the second choice of this row, '3位'.
  document.querySelectorAll<HTMLElement>('.van-popover__action')[1]?.click()
  await pause()
  expect(row('价格小数位').text()).toContain('3位')
  expect(document.querySelector('.van-toast')?.textContent).toContain('权限不足')
  expect(saved).toEqual([])
})
