/*
 * Runs the care label page against a test backend and a test shell that stands for the phone. The
 * tests tap rows by their text, then look at the request sent and at the calls that reached the
 * Bluetooth plugin. Fake timers drive the waiting times of the printer code.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { freshOverlays, installShell, settled } from '@/platform/testing'
import { useBackend } from '#backend/testing'
import CareLabelPage from './CareLabelPage.vue'

useBackend()
beforeEach(() => {
  freshOverlays()
  // The page takes its template from here; its id 1 is expected again in the request.
  localStorage.setItem('ED_TICKET_PRINT_BLUETOOTH_TEMPLATE', '{"templateId":1,"name":"洗水唛"}')
  installShell()
})
afterEach(() => {
  window.testShell.remove()
  localStorage.clear()
})

async function open() {
  const order = { orderType: 'CARE_LABEL' as const, id: 1, bundleSnList: [{ sn: 3, number: 20 }] }
  const page = mount(CareLabelPage, { props: { order }, attachTo: document.body })
  await settled()
  // The text must match exactly, and the last match wins when several rows carry it.
  const row = (text: string) => page.findAll('.van-cell, .van-radio').findLast(cell => cell.text() === text)
  return { page, tap: (text: string) => row(text)?.trigger('click') }
}

// The bundle has 20 pieces, which is the number without typing. Typed text is reduced to its
// digits, so "5张" gives "5", while "0" and an empty field give 1.
it.each([
  ['裁床数', '', 20],
  ['自定义', '5张', '5'],
  ['自定义', '0', 1],
  ['自定义', '', 1],
])('with %s and "%s" typed it prints %o labels', async (way, typed, number) => {
  const { page, tap } = await open()
  await tap(way)
  if (way === '自定义') await page.get('input[inputmode=numeric]').setValue(typed)
  await tap('洗水唛打印机')
  await settled()
  const sent = vi.mocked(http.request).mock.calls.at(-1)?.[0].data
  expect(sent).toMatchObject({ customBundleSnList: [{ sn: 3, number }], templateId: 1, preview: false })
  expect(window.testShell.callsOf('BluetoothPrinter.printInstructions')).toHaveLength(1)
})

it('prints on another printer when one does not answer', async () => {
  const { tap } = await open()
  vi.useFakeTimers()
  for (const prints of [0, 1]) {
    // Only the first round leaves the opening unanswered. Its 16 seconds outlast the 15 that a
    // printer gets, so nothing is printed and the message appears; the second round then prints
    // once.
    if (!prints) window.testShell.holdNext('BluetoothPrinter.open')
    await tap('洗水唛打印机')
    await vi.advanceTimersByTimeAsync(16_000)
    expect(window.testShell.callsOf('BluetoothPrinter.printInstructions')).toHaveLength(prints)
    if (!prints) expect(document.body.textContent).toContain('无法连接打印机')
  }
})

it('connects to no printer when the labels arrive after the screen was left', async () => {
  const { page, tap } = await open()
  // Not awaited, so that the page is gone before the labels arrive.
  void tap('洗水唛打印机')
  page.unmount()
  await settled()
  expect(window.testShell.callsOf('BluetoothPrinter.open')).toEqual([])
})

it('does not let the list jump while the phone searches, and is silent once it was left', async () => {
  const { page } = await open()
  vi.useFakeTimers()
  const find = async (name: string, after = 0) => {
    await vi.advanceTimersByTimeAsync(after)
    window.testShell.findPrinters([{ id: name, name }])
    await vi.advanceTimersByTimeAsync(1)
    return page.text().match(/P\d/)?.[0]
  }
  // P2 comes within the pause of 4750 ms and is not shown. P3 comes after it but only opens the
  // list again, so P4 is the next to appear.
  expect([await find('P1'), await find('P2'), await find('P3', 4800), await find('P4')]).toEqual([
    'P1',
    'P1',
    'P1',
    'P4',
  ])

  window.testShell.failNext('BluetoothPrinter.connect', '配对失败')
  await page.findAll('.van-cell').at(-1)?.trigger('click')
  // The failure is delivered by a timer, which finds the screen left and drops it.
  page.unmount()
  await vi.advanceTimersByTimeAsync(100)
  expect(document.body.textContent).not.toContain('配对失败')
})
