/*
 * Sets up the positions as a dictionary with starting entries and serves its endpoints, with
 * positionEdit as the right.
 */
import { positionEndpoints, type Position } from '@/areas/account/positions/positions.api'
import { Dictionary, serveDictionary } from '../dictionaries/Dictionary'

const seed: [name: string, remark?: string][] = [
  ['总经理'],
  ['厂长', '统管生产与交期'],
  ['跟单员', '按客户分单，跟进面辅料、产前样与交期'],
  ['纸样师'],
  ['工艺员', '编写工艺单和工序工价'],
  ['样衣工'],
  ['采购员'],
  ['仓管员'],
  ['裁床主管'],
  ['裁剪工'],
  ['拉布工'],
  ['组长', '分配工序，核对报数'],
  ['车位工', '计件'],
  ['锁钉工', '计件'],
  ['整烫工', '计件'],
  ['包装工', '计件'],
  ['质检员'],
  ['计件文员', '核对菲票与工资'],
  ['会计'],
  ['出纳'],
  ['机修工'],
  ['司机'],
  ['保安'],
  ['杂工', '计时'],
]

/**
 * Ids follow the order of the seed, from 1 on; an entry put in between would shift those after it.
 */
export const positions = new Dictionary<Position>(
  '职位',
  seed.map(([name, remark = ''], index) => ({ id: index + 1, name, remark, showOrder: 100 })),
)

serveDictionary(positionEndpoints, positions, 'positionEdit')
