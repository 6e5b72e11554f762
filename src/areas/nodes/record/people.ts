import { PERSON_TYPE, type NodePerson } from './workProcessNode'

/** The first two by name, and how many there are. */
export function namesText(people: readonly { leaderName?: string }[]) {
  const names = people.flatMap(({ leaderName }) => leaderName || [])
  return names.length > 2 ? `${names.slice(0, 2).join('、')}等${names.length}人` : names.join('、')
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
