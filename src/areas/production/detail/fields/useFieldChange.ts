import { STOREHOUSE_TYPE } from '@/areas/basedata'
import { ORDER_STATUS } from '@/common/states/productionStates'
import { showDone } from '@/kit/overlay/showDone'
import { useOpening } from '@/kit/overlay/useOpening'
import { useOnce } from '@/kit/useOnce'
import { confirm, confirmInRed } from '@/platform/dialogs'
import type { ProduceOrderEdit } from '../../record/orderEdits.api'
import type { ProduceOrderRecord } from '../../record/produceOrderRecord'
import type { TradeSystemFlags } from '../../record/produceOrderSave'
import type { FieldEdit, ListEdit, Picked } from './fieldEdit'
import { saveField } from './saveField'

const { JUSHUITAN } = STOREHOUSE_TYPE

/** Saves changed fields of an order, and asks first where more depends on them. */
export function useFieldChange(record: () => ProduceOrderRecord, reload: () => Promise<unknown>) {
  const { once } = useOnce()
  /** The chosen warehouse belongs to the linked trade system: the order is bought there too. */
  const purchase = useOpening<number>()

  const save = (field: FieldEdit['field'], value: unknown, beside?: Omit<ProduceOrderEdit, 'order'>) =>
    once(async () => {
      await saveField(record().order.ordersSn, field, value, beside)
      await reload()
      await showDone('修改成功', 1000)
    })

  async function changeStorehouse({ id, type }: Picked) {
    const { storehouseType, jstPurchaseRelationRequest: isRelated } = record().order
    const leaves = storehouseType === JUSHUITAN && type !== JUSHUITAN
    if (type === JUSHUITAN && !isRelated) return purchase.open(id)
    const isSure = isRelated || !leaves || (await confirmInRed('确定后将撤销同步到聚水潭的采购单', '确定'))
    if (isSure) await save('storehouseId', id)
  }

  async function changeFactory({ id }: Picked) {
    const isRefused = record().order.state === ORDER_STATUS.REJECTACCEPT
    const message = '更换加工厂后生产单将重新进“待接单”状态，且重置当前接单记录，是否继续？'
    if (!isRefused || (await confirm({ title: '提醒', message }))) await save('supplierId', id)
  }

  /** A choice that was taken back is sent as 0: what is left out would stay. */
  function pick({ field, chosen }: ListEdit, rows: Picked[]) {
    if (field === 'produceOrderFactories')
      return save(field, undefined, { produceOrderFactories: rows.map(({ id }) => ({ factoryId: id })) })
    const [row] = rows
    if (row?.id === chosen[0]?.id) return undefined
    if (row && field === 'storehouseId') return changeStorehouse(row)
    if (field === 'supplierId') return row && changeFactory(row)
    return save(field, row?.id ?? 0)
  }

  return {
    save,
    pick,
    purchase,
    buyThere: (flags: TradeSystemFlags) => save('storehouseId', purchase.given, flags),
  }
}
