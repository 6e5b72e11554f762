/*
 * Holds two constant descriptions, one for what goes to a factory and one for what comes back:
 * wording, route, list, states, rights and the endpoints that are spread in. Code that is given a
 * kind can call `kind.getOrder` or `kind.submit` without asking for the direction. Where the
 * directions differ, it compares the kind with `RECOVERY`.
 */
import { PICKED_UP } from '@/areas/delivery'
import { rolePermission } from '@/common/permissions'
import { materialIssueState, materialRecoveryState } from '@/common/states/documentStates'
import { issueOrders } from '../issue/issues.api'
import { recoveryOrders } from '../recovery/recoveries.api'

/** Material for a factory. */
export const ISSUE = {
  noun: '发料',
  route: 'AddMaterialIssueOrder',
  /** Its list. */
  list: 'issue',
  ...issueOrders,
  states: materialIssueState,
  from: { label: '发料仓库', offer: 'own' },
  into: { label: '收料仓库', offer: 'factory' },
  confirmText: '继续发料',
  revokes: '出库单、入库单、领料单',
  delivery: PICKED_UP,
  rights: {
    edit: rolePermission.materialIssueOrderEdit,
    draft: ['materialIssueOrderDraft'],
    submit: ['materialIssueOrderSubmit'],
    remove: ['materialIssueOrderDeleteDraft'],
    revoke: ['materialIssueOrderDestroy'],
  },
} as const

/** What comes back from there. */
export const RECOVERY = {
  noun: '回料',
  route: 'AddMaterialRecoveryOrder',
  list: 'recovery',
  ...recoveryOrders,
  states: materialRecoveryState,
  from: { label: '发出仓库', offer: 'factory' },
  into: { label: '收料仓库', offer: 'company' },
  confirmText: '确定回料',
  revokes: '出库单、入库单',
  delivery: {},
  rights: {
    edit: rolePermission.materialRecoveryOrderEdit,
    draft: ['materialRecoveryOrderDraft'],
    submit: ['materialRecoveryOrderSubmit'],
    remove: ['materialRecoveryOrderDeleteDraft'],
    revoke: ['materialRecoveryOrderDestroy'],
  },
} as const

/**
 * That comparison is by identity, so a kind has to be one of these two objects; a spread copy of
 * `RECOVERY` would pass for an issue.
 */
export type FactoryKind = typeof ISSUE | typeof RECOVERY
