import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { showDone } from '@/kit/overlay/showDone'
import { useOpening } from '@/kit/overlay/useOpening'
import { renew } from '@/kit/page/useLoad'
import { useOnce } from '@/kit/useOnce'
import { confirm, confirmInRed } from '@/platform/dialogs'
import { factoryStorehouse } from '../../record/factoryStorehouse'
import type { ProduceOrderEdit } from '../../record/orderEdits.api'
import type { ProduceOrderHead } from '../../record/orderParts'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import type { TradeSystemFlags } from '../../record/produceOrderSave'
import type { FieldEdit, ListEdit, Picked, TextEdit } from './fieldEdit'
import { saveField } from './saveField'

const { JUSHUITAN } = STOREHOUSE_TYPE

/** Saves changed fields of an order, and asks first where more depends on them. */
export function useFieldChange(record: () => ProduceOrderRecord, reload: () => Promise<unknown>) {
  const { once } = useOnce({ load: reload })
  /** The chosen warehouse belongs to the linked trade system: the order is bought there too. */
  const purchase = useOpening<number>()

  const send = (field: FieldEdit['field'], value: unknown, beside?: Omit<ProduceOrderEdit, 'order'>) =>
    saveField(record().order.ordersSn, field, value, beside)
  async function changed() {
    await renew(reload)
    await showDone('修改成功', 1000)
  }
  const save = (...change: Parameters<typeof send>) =>
    once(async () => {
      await send(...change)
      await changed()
    })

  /** The last text may have been saved, though its editor stayed open. */
  let isDoubtful = false
  /** For an editor that stays open until the text is saved. */
  async function saveText(field: TextEdit['field'], text: string) {
    if (text === (record().order[field] ?? '')) return
    isDoubtful = true
    await send(field, text)
    isDoubtful = false
    void changed()
  }
  function textLeft() {
    if (isDoubtful) void renew(reload)
    isDoubtful = false
  }
  /** The list stays open until its choice is saved. */
  const saveFactories = (rows: Picked[], close: () => void) =>
    once(async () => {
      await send('produceOrderFactories', undefined, {
        produceOrderFactories: rows.map(({ id }) => ({ factoryId: id })),
      })
      close()
      await changed()
    })

  async function changeStorehouse({ id, type }: Picked) {
    const { storehouseType, jstPurchaseRelationRequest: isRelated } = record().order
    const leaves = storehouseType === JUSHUITAN && type !== JUSHUITAN
    if (type === JUSHUITAN && !isRelated) return purchase.open(id)
    const isSure = isRelated || !leaves || (await confirmInRed('确定后将撤销同步到聚水潭的采购单', '确定'))
    if (isSure) await save('storehouseId', id)
  }

  /** Goods and material would still go to the factory that the order has left. */
  async function followFactory({ supplierId = 0, ...order }: ProduceOrderHead, id?: number) {
    if (!supplierId || !id || id === supplierId) return
    const [left, own] = await Promise.all([supplierId, id].map(factoryStorehouse))
    if (!left || !own || left.id === own.id) return
    for (const field of ['storehouseId', 'materialStorehouseId'] as const)
      if (order[field] === left.id) await send(field, own.id)
  }

  /** A factory that has refused can be asked again. */
  async function changeFactory(id = record().order.supplierId) {
    const { order } = record()
    const isRefused = order.state === ORDER_STATUS.REJECTACCEPT
    const message = '更换加工厂后生产单将重新进“待接单”状态，且重置当前接单记录，是否继续？'
    if (isRefused ? !(await confirm({ title: '提醒', message })) : id === order.supplierId) return
    await once(async () => {
      await send('supplierId', id)
      await followFactory(order, id)
      await changed()
    })
  }

  /** A choice that was taken back is sent as 0: what is left out would stay. */
  function pick({ field }: ListEdit, rows: Picked[], close: () => void) {
    if (field === 'produceOrderFactories') return saveFactories(rows, close)
    close()
    const [row] = rows
    // Who taps the chosen one takes it back in other lists; an order keeps its factory.
    if (field === 'supplierId') return changeFactory(row?.id)
    if ((row?.id ?? 0) === (record().order[field] ?? 0)) return undefined
    if (row && field === 'storehouseId') return changeStorehouse(row)
    return save(field, row?.id ?? 0)
  }

  return {
    save,
    saveText,
    textLeft,
    pick,
    purchase,
    buyThere: (flags: TradeSystemFlags) => save('storehouseId', purchase.given, flags),
  }
}
