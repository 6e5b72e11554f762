import { sumUpNames } from '@/common/lists'
import { PERSON_TYPE, type NodePerson } from './workProcessNode'

/** The first two by name, and how many there are. */
export function namesText(people: readonly { leaderName?: string }[]) {
  return sumUpNames(
    people.flatMap(({ leaderName }) => leaderName || []),
    '人',
  )
}

/** Who is told when a node is finished. */
export function notifierText(notifier: readonly NodePerson[]) {
  const has = (wanted: number) => notifier.some(({ type }) => type === wanted)
  return [
    has(PERSON_TYPE.NEXT_LEADERS) && '下一节点负责人',
    has(PERSON_TYPE.FOLLOWER) && '生产单跟单员',
    namesText(notifier),
  ]
    .filter(Boolean)
    .join('、')
}
