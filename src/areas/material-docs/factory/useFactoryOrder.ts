import { computed, onScopeDispose, type Ref } from 'vue'
import type { Storehouse } from '@/api/defaults.api'
import { stillOffered } from '@/api/stillOffered'
import { storehouseNow } from '@/areas/basedata'
import { accSum } from '@/common/decimals'
import { fillUntouched } from '@/common/requests/fillUntouched'
import { draftOf, useOverwriting } from '@/kit/document/useOverwriting'
import { useDefaultConfigStore } from '@/store/defaultConfig'
import type { DocumentStart } from '../lines/documentStart'
import { tellReplaced } from '../lines/tellReplaced'
import { useLinkChoice } from '../lines/useLinkChoice'
import type { LinkedDocument } from '../picking/pickingOrder'
import { RECOVERY } from './factoryKinds'
import type { FactoryLine } from './factoryLine'
import { linkOf, openedOrder, type CopiedFactoryOrder } from './factoryOrder'
import type { FactoryOrderLine } from './factoryOrders.api'
import type { OrderHead } from './useOrderHead'

/** The lines of an order, as its kind compares and fills them. */
export interface FactoryEntry<Line extends FactoryLine> {
  lines: Ref<Line[]>
  /** All that is sent. */
  shown: Readonly<Ref<Line[]>>
  /** Asks anew what the warehouses hold. */
  countStock(): Promise<void>
  /** What has gone this way before, as far as that is known: others may move the same at the same time. */
  moved(): string
  /** What the production order needs. */
  needed(sn: string): Promise<Line[]>
  /** Those of a saved order; `sn` is the production order, as long as they can be changed. */
  opened(saved: readonly FactoryOrderLine[], sn?: string): Promise<Line[]>
  copied(lines: readonly Line[], sn?: string): Promise<Line[]>
  /** Begins with them, and fills their quantities. */
  begin(lines: Line[]): Promise<void>
}

/** Opens what was saved, or begins a new order; nothing of it changes before all that it needs is there. */
export function useFactoryOrder<Line extends FactoryLine>(
  head: OrderHead,
  entry: FactoryEntry<Line>,
  { ordersSn, link, storehouse, copied }: DocumentStart<CopiedFactoryOrder<Line>>,
) {
  const { kind, order } = head

  const find = async (ordersSn: string) => (await kind.getOrder({ query: { ordersSn } })).data
  const { opened, mayOverwrite } = useOverwriting(`${kind.noun}单`, () => find(order.value.ordersSn), draftOf)

  async function open(ordersSn: string) {
    const data = opened(await find(ordersSn))
    const sn = head.mayChange(data.order.state) ? linkOf(data.order)?.ordersSn : undefined
    const lines = await entry.opened(data.orderMaterialList, sn)
    order.value = openedOrder(data, kind.delivery)
    entry.lines.value = lines
  }

  /** The company's side of the order, and that of the factory. */
  const [own, other] = kind === RECOVERY ? (['into', 'from'] as const) : (['from', 'into'] as const)

  const ask = async (link: LinkedDocument, storehouse?: Storehouse) => ({
    link,
    fill: fillUntouched(order.value),
    // What comes back is stored there.
    storehouse: kind === RECOVERY ? await storehouseNow(storehouse) : storehouse,
    lines: await entry.needed(link.ordersSn),
  })
  function follow({ link, storehouse, fill, lines }: Awaited<ReturnType<typeof ask>>) {
    if (storehouse && storehouse.id !== order.value[other]?.id) fill({ [own]: storehouse })
    order.value.link = link
    return entry.begin(lines)
  }

  async function takeUsualStorehouse() {
    const defaults = useDefaultConfigStore()
    order.value[own] = await defaults.GET_OWN_STOREHOUSE()
    const last = defaults.storeHouse
    if (kind === RECOVERY && last.isVirtualStorehouse && last.state !== 0) order.value[other] = last
  }

  async function copy(given: CopiedFactoryOrder<Line>) {
    const { lines, ...copied } = await stillOffered(given, { into: storehouseNow })
    const own = await entry.copied(lines, copied.link?.ordersSn)
    Object.assign(order.value, copied)
    await entry.begin(own)
  }

  async function load() {
    const sn = order.value.ordersSn || ordersSn
    if (sn) return open(sn)
    if (copied) return copy(copied)
    await takeUsualStorehouse()
    if (link) await follow(await ask(link, storehouse))
  }

  let isLeft = false
  onScopeDispose(() => (isLeft = true))

  /** Another production order, or none. */
  const choice = useLinkChoice(
    () => order.value.link,
    async (link?: LinkedDocument, storehouse?: Storehouse) => link && ask(link, storehouse),
    async found => {
      if (!found) return void (order.value.link = undefined)
      const hadLines = entry.shown.value.length > 0
      await follow(found)
      if (hadLines && !isLeft) await tellReplaced()
    },
  )

  return {
    load,
    mayOverwrite,
    choice,
    total: computed(() => accSum(entry.shown.value.map(({ number }) => number))),
  }
}
