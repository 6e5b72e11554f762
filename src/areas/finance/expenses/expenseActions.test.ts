/*
 * Checks, state by state, which actions a claim offers in the bar and at the foot. The lists are
 * joined by blanks, so their order counts too.
 */
import { expect, it } from 'vitest'
import { expenseActions } from './expenseActions'

/**
 * The user who looks; 5 in the third row is somebody else.
 */
const OWN = 4

it.each([
  ['a draft', 2, OWN, '审核日志 撤销 复制新增', ''],
  ['what I have submitted', 3, OWN, '审核日志 撤销 复制新增', '撤回申请 审核'],
  ['what others have submitted', 3, 5, '审核日志 撤销 复制新增', '审核'],
  ['what waits for its money', 4, OWN, '审核日志 撤销 复制新增', '记录支出'],
  ['what is paid', 5, OWN, '审核日志', '复制新增'],
  ['what was refused', 12, OWN, '审核日志 撤销', '复制新增'],
  ['what I have withdrawn', 15, OWN, '审核日志 撤销', '复制新增'],
  ['what was revoked', 9, OWN, '审核日志', '复制新增'],
])('offers for %s what its state allows', (_, state, handlerId, bar, foot) => {
  const actions = expenseActions({ state, handlerId }, OWN)
  expect([actions.bar.join(' '), actions.foot.join(' ')]).toEqual([bar, foot])
})
