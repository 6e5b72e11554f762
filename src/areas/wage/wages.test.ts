import { expect, it } from 'vitest'
import { scopeQuery } from './reports/registrationScope'
import { changesOf, nameFault, newItem, toRow } from './worker/salaryForm'

const local = (...parts: [number, number, number, number?, number?, number?]) => new Date(...parts).getTime()

it('asks for the registrations of a day, a whole month, or a document of any date', () => {
  const order = { produceOrdersSn: 'SC1', userId: 0, bedNumber: 0 }
  expect(scopeQuery({ ...order, businessTime: '2024-02-10' })).toEqual({
    ...order,
    businessBeginTime: local(2024, 1, 10),
    businessEndTime: local(2024, 1, 11),
  })
  expect(scopeQuery({ ...order, bedNumber: '', businessTime: '2024-02' })).toEqual({
    produceOrdersSn: 'SC1',
    userId: 0,
    businessBeginTime: local(2024, 1, 1),
    businessEndTime: local(2024, 1, 29, 23, 59, 59),
  })
  const repair = { businessKey: 'FX1', businessItem: 7, businessDtId: 3 }
  expect(scopeQuery({ ...order, ...repair, bedNumber: undefined }, true)).toEqual({ ...repair, userId: 0 })
})

const item = (id: number, name: string, more = {}) =>
  toRow({ id, name, amount: 100, month: '202405', type: 0, showOrder: id, ...more })

it('sends of somebody’s wages only what was changed, and of several people’s every basic item', () => {
  const loaded = [item(1, '基本工资'), item(2, '全勤奖'), item(3, '补贴', { type: 1 })]
  const [basic, bonus] = loaded
  if (!basic || !bonus) throw new Error('no items')
  const edited = [basic, { ...bonus, amount: 0 }, newItem(loaded, '餐补', '202405')]
  expect(changesOf(edited, loaded, { month: '202405', userId: 3 })).toMatchObject({
    added: [{ name: '餐补', showOrder: 101, userId: 3 }],
    changed: [{ id: 2, amount: 0 }],
    deleted: [{ id: 3 }],
    hasGap: true,
  })
  const { changed } = changesOf(loaded, loaded, { month: '202406' })
  expect(changed).toEqual(
    [basic, bonus].map(({ name, showOrder }) => ({ name, showOrder, amount: 100, month: '202406', type: 0 })),
  )
})

it('refuses names that are taken, and an eleventh item', () => {
  const rows = Array.from({ length: 9 }, (_, index) => item(index, `补贴${index}`, { type: 1 }))
  expect(nameFault(rows, '餐补')).toBeUndefined()
  expect(nameFault(rows, '总工资')).toBe('自定义工资名称已经存在')
  expect(nameFault(rows, '')).toBe('请输入自定义工资名称')
  expect(nameFault([...rows, newItem(rows, '餐补', '')], '房补')).toBe('自定义工资类别最多新增10项')
})
