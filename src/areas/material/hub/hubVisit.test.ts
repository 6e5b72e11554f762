/*
 * Checks which parts of the state shown before survive when a list of the hub is opened, and which
 * give way to the wishes or to first values. Each row of the table hands stateOfVisit a state, a
 * key and wishes. The mode of the purchases has a test of its own, since it runs over two visits.
 */
import { expect, it } from 'vitest'
import type { HubWishes } from '@/navigation/openHubList'
import { firstState, stateOfVisit, type HubState } from './hubVisit'

const materials: HubState = {
  key: 'MaterialManagementList',
  mode: 0,
  inputs: { searchKey: '拉链', filter: { state: 2 }, done: false, tab: 1 },
}
/**
 * No input here has its first value, so whatever is set back shows.
 */
const storeIns: HubState = {
  key: 'StoreInOrder',
  mode: 0,
  inputs: { searchKey: 'WLRK1', filter: { remark: '急' }, done: true, anyDate: true, tab: 4 },
}

it.each<[string, HubState, HubState['key'], HubWishes, Partial<HubState['inputs']>]>([
  [
    'the menu: the materials keep filter and tab',
    materials,
    'MaterialManagementList',
    {},
    { searchKey: '', filter: { state: 2 }, tab: 1 },
  ],
  [
    'the menu: documents keep their filter, and begin with the first tab and the usual dates',
    storeIns,
    'StoreInOrder',
    {},
    { searchKey: '', filter: { remark: '急' }, tab: 0, done: true, anyDate: false },
  ],
  [
    'what still waits of one document, whatever its date and the filter',
    storeIns,
    'StoreInOrder',
    { searchKey: 'WLDB2', tabBarActive: 0 },
    { searchKey: 'WLDB2', filter: undefined, done: false, anyDate: true },
  ],
  [
    'another list takes nothing over',
    materials,
    'MaterialPicking',
    { tabActive: '' },
    { searchKey: '', filter: undefined, tab: 0 },
  ],
  ['a state of a list', materials, 'MaterialIssue', { tabActive: -1 }, { tab: -1 }],
  [
    'deliveries begin anew',
    { ...storeIns, key: 'MaterialDelivery' },
    'MaterialDelivery',
    {},
    { filter: undefined, tab: 0 },
  ],
])('is opened for %s', (_, before, key, wishes, inputs) => {
  // Only the inputs that a row names are compared.
  expect(stateOfVisit(before, key, wishes).inputs).toMatchObject(inputs)
})

it('goes on with the way in which purchases were last shown', () => {
  // The text '1' counts as mode 1. The second visit wishes for 0, which does not set the mode
  // back, so both are 1.
  const oneByOne = stateOfVisit(firstState('PurchaseList'), 'PurchaseList', { mode: '1' })
  expect([oneByOne.mode, stateOfVisit(oneByOne, 'PurchaseList', { mode: 0 }).mode]).toEqual([1, 1])
})
