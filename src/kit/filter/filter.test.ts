import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h, nextTick } from 'vue'
import { tap } from '@/platform/testing'
import FilterPanel from './FilterPanel.vue'
import { changedValues, filterValues, isFiltered } from './filterValues'

it('leaves out what is not set; a 0 only where it counts', () => {
  const filter = { state: 0, levelId: 0, remark: '', begin: null, ids: [], name: '棉', supplierType: '0' }
  expect(filterValues(filter, ['state', 'supplierType', 'remark'])).toEqual({
    state: 0,
    supplierType: '0',
    name: '棉',
  })
})

it.each([
  [{ state: 1, staff: undefined }, false],
  [{ state: 1, staff: { id: 4, name: '周敏' } }, true],
  [{ state: 0 }, true],
  [{ state: 1, levels: [] }, false],
])('tells whether %o hides rows: %s', (filter, expected) => {
  expect(isFiltered<object>(filter, { state: 1 })).toBe(expected)
})

it('takes a period as a whole, and leaves it alone while only other things are set', () => {
  const [begin, end] = [new Date(2027, 0, 1).getTime(), new Date(2027, 0, 31).getTime()]
  const usual = { begin, end, state: 1 }
  expect(changedValues({ ...usual, end: begin }, usual)).toEqual({ begin, end: begin })
  expect(changedValues({ ...usual, begin: undefined, state: 2 }, usual)).toEqual({ end, state: 2 })
  expect(changedValues({ ...usual, state: 2 }, usual)).toEqual({ state: 2 })
})

it('keeps what was typed until the user comes back, and the list as it is until he confirms', async () => {
  const usual = { remark: '' }
  const panel = mount(FilterPanel<{ remark: string }>, {
    props: {
      show: true,
      modelValue: usual,
      defaults: usual,
      'onUpdate:show': (show: boolean) => panel.setProps({ show }),
      'onUpdate:modelValue': (modelValue: { remark: string }) => panel.setProps({ modelValue }),
    },
    slots: {
      default: ({ form }: { form: { remark: string } }) =>
        h('button', { onClick: () => (form.remark = '加急') }, `备注${form.remark}`),
    },
    attachTo: document.body,
  })
  await nextTick()
  tap('备注')
  await panel.setProps({ show: false })
  await panel.setProps({ show: true })
  expect(panel.props('modelValue')).toEqual(usual)
  tap('备注加急')
  tap('确定')
  await nextTick()
  expect(panel.props()).toMatchObject({ modelValue: { remark: '加急' }, show: false })
  await panel.setProps({ show: true })
  tap('重置')
  await nextTick()
  tap('备注')
  expect(panel.props('modelValue')).toEqual({ remark: '加急' })
})

it('takes further conditions while the period is open from the start, but lets nobody open it', async () => {
  const usual = { begin: '', remark: '' }
  const panel = mount(FilterPanel<typeof usual>, {
    props: {
      show: true,
      modelValue: usual,
      defaults: usual,
      check: ({ begin }: typeof usual) => (begin ? undefined : '请选择业务时间！'),
      'onUpdate:modelValue': (modelValue: typeof usual) => panel.setProps({ modelValue }),
    },
    slots: {
      default: ({ form }: { form: typeof usual }) =>
        h('button', { onClick: () => Object.assign(form, { begin: '', remark: '加急' }) }, '仅加急'),
    },
    attachTo: document.body,
  })
  const confirmed = async () => {
    await nextTick()
    tap('仅加急')
    tap('确定')
    await nextTick()
    return panel.props('modelValue')
  }
  expect(await confirmed()).toEqual({ begin: '', remark: '加急' })
  const limited = { begin: '2027-01-01', remark: '' }
  await panel.setProps({ modelValue: limited, show: true })
  expect(await confirmed()).toEqual(limited)
})
