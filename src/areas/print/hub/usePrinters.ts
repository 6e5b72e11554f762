/*
 * Loads the cloud printers and splits them by a list of ids in the printer store. Deleting changes
 * the company's list on the server, whereas enabling and disabling only change the store; both
 * computed lists follow either change.
 */
import { computed, shallowRef } from 'vue'
import { showDone } from '@/kit/overlay/showDone'
import { useOnce } from '@/kit/useOnce'
import { confirmInRed } from '@/platform/dialogs'
import { usePrinterStore } from '@/store/printer'
import { deletePrinter, queryPrinterList, type CloudPrinter } from '../printing.api'

/** The company's cloud printers. Which of them are in use is up to each phone. */
export function usePrinters() {
  const store = usePrinterStore()
  const printers = shallowRef<CloudPrinter[]>([])
  // The store holds the disabled ids, so a printer it has never heard of counts as enabled.
  const isDisabled = ({ id }: CloudPrinter) => store.unEnableListSet.includes(id)
  const load = async () => void (printers.value = (await queryPrinterList()).data)
  const { once } = useOnce()
  const change = useOnce({ load })

  /** After a failure the old list stays. */
  const reload = () => once(load)

  async function remove({ id }: CloudPrinter) {
    if (!(await confirmInRed('确认删除打印机吗？', '确认'))) return
    await change.once(async () => {
      // A failed deletion throws here, before success is announced and the list is fetched again.
      await deletePrinter({ query: { id } })
      await showDone('删除成功！')
      await load()
    })
  }

  return {
    printers,
    enabled: computed(() => printers.value.filter(printer => !isDisabled(printer))),
    disabled: computed(() => printers.value.filter(isDisabled)),
    load,
    reload,
    remove,
    disable: ({ id }: CloudPrinter) => store.ADD_ID(id),
    enable: ({ id }: CloudPrinter) => store.DELETE_ID(id),
  }
}
