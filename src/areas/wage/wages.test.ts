/*
 * Tests the logic under the wage screens without mounting any: the query for registrations, the
 * comparison of edited salary items with loaded ones, saving for one person or several, and the
 * rules for new names. The saving tests go through the test backend, so what one call stores, a
 * later `load` has to give back.
 */
import { useBackend } from '#backend/testing'
import { expect, it, vi } from 'vitest'
import { http } from '@/api/transport'
import { scopeQuery } from './reports/registrationScope'
import { changesOf, ownSalary } from './worker/ownSalary'
import { nameFault, newItem, toRow } from './worker/salaryForm'
import { sharedSalary } from './worker/sharedSalary'

useBackend('remunerationSettlementSet')

const local = (...parts: [number, number, number, number?, number?, number?]) => new Date(...parts).getTime()

it('asks for the registrations of a day, a whole month or some days of it, or a document of any date', () => {
  const order = { produceOrdersSn: 'SC1', userId: 0, bedNumber: 0 }
  // The 0 of the user and of the bed stay in the query: only undefined and an empty text count as
  // not set.
  expect(scopeQuery({ ...order, businessTime: '2024-02-10' })).toEqual({
    ...order,
    businessBeginTime: local(2024, 1, 10),
    businessEndTime: local(2024, 1, 11),
  })
  // A text of seven characters is a month: it ends in the last second of 29 February, with the
  // milliseconds cut off. The empty bed is dropped.
  expect(scopeQuery({ ...order, bedNumber: '', businessTime: '2024-02' })).toEqual({
    produceOrdersSn: 'SC1',
    userId: 0,
    businessBeginTime: local(2024, 1, 1),
    businessEndTime: local(2024, 1, 29, 23, 59, 59),
  })
  const days = { businessBeginTime: local(2024, 1, 10), businessEndTime: local(2024, 1, 20) }
  // Bounds that are given win over the month.
  expect(scopeQuery({ ...order, ...days, businessTime: '2024-02' })).toEqual({ ...order, ...days })
  const repair = { businessKey: 'FX1', businessItem: 7, businessDtId: 3 }
  // The key takes the place of the order number, and with `anyDate` no bounds are sent.
  expect(scopeQuery({ ...order, ...repair, bedNumber: undefined }, true)).toEqual({ ...repair, userId: 0 })
})

const item = (id: number, name: string, more = {}) =>
  toRow({ id, name, amount: 100, month: '202405', type: 0, showOrder: id, ...more })

it('sends of somebody’s wages only what was changed', () => {
  const loaded = [item(1, '基本工资'), item(2, '全勤奖'), item(3, '补贴', { type: 1 })]
  const [basic, bonus] = loaded
  if (!basic || !bonus) throw new Error('no items')
  const edited = [basic, { ...bonus, amount: 0 }, newItem(loaded, '餐补', '202405')]
  // The bonus went from 100 to 0, which is a change. The new item counts as added though its
  // amount is still empty, and its place is max(100, 1, 2, 3) + 1 = 101.
  expect(changesOf(edited, loaded)).toMatchObject({
    added: [{ name: '餐补', showOrder: 101 }],
    changed: [{ id: 2, amount: 0 }],
    deleted: [{ id: 3 }],
  })
  const anew = [basic, bonus, { ...newItem(loaded, '补贴', '202405'), amount: 50 }]
  // The item added anew under the old name takes over id 3, so nothing is added or deleted.
  expect(changesOf(anew, loaded)).toMatchObject({ added: [], changed: [{ id: 3, amount: 50 }], deleted: [] })
})

it('gives several people the same, and leaves one of them his own', async () => {
  const [first, second] = [
    { id: 11, name: '孙大勇' },
    { id: 12, name: '马小军' },
  ]
  const month = '202712'
  const shared = sharedSalary([first, second], month)
  const { rows } = await shared.load()
  // Each row gets another amount, 100, 200 and so on, so that mixed-up rows would show.
  const amounts = rows.map((row, index) => ({ ...row, amount: 100 * (index + 1) }))
  expect(await shared.save([...amounts, { ...newItem(rows, '餐补', month), amount: 50 }], '十二月')).toBe(
    true,
  )

  const own = ownSalary(second, month)
  const loaded = await own.load()
  expect(loaded.remark).toBe('十二月')
  expect(loaded.rows.map(({ name, amount }) => [name, amount])).toEqual([
    ...amounts.map(({ name, amount }) => [name, amount]),
    ['餐补', 50],
  ])
  // Nothing differs from what was loaded, so no request goes out and the answer is false.
  expect(await own.save(loaded.rows, loaded.remark)).toBe(false)
  // Takes the last item from the second person only; the first must keep it.
  await own.save(loaded.rows.slice(0, -1), '')
  expect((await ownSalary(first, month).load()).rows).toHaveLength(rows.length + 1)
  expect((await own.load()).rows).toHaveLength(rows.length)
})

it('has several people’s items filled in that nobody has set, in place of taking away what they get', async () => {
  const items = [{ name: '基本工资', amount: null, type: 0, showOrder: 1 }]
  // Answers just the next request, which is the one that `load` makes.
  vi.mocked(http.request).mockResolvedValueOnce({ data: { status: 200, data: items }, headers: {} })
  const { rows } = await sharedSalary([{ id: 11 }, { id: 12 }], '202712').load()
  expect(rows).toMatchObject([{ name: '基本工资', amount: '' }])
})

it('refuses names that are taken, and an eleventh item', () => {
  const rows = Array.from({ length: 9 }, (_, index) => item(index, `补贴${index}`, { type: 1 }))
  expect(nameFault(rows, '餐补')).toBeUndefined()
  expect(nameFault(rows, '总工资')).toBe('自定义工资名称已经存在')
  expect(nameFault(rows, '')).toBe('请输入自定义工资名称')
  // Nine own items and the new one make ten, and the number is checked before the name.
  expect(nameFault([...rows, newItem(rows, '餐补', '')], '房补')).toBe('自定义工资类别最多新增10项')
})
