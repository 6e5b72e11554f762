import { showToast } from 'vant'
import { onBeforeUnmount, shallowRef } from 'vue'
import { confirm } from '@/platform/dialogs'
import { hideLoading, showLoading } from '@/platform/loading'
import type { BluetoothDevice } from '@/platform/shell/nativeBridges'
import { checkPermissions } from '@/platform/permission'
import { shell } from '@/platform/shell/shell'
import { pause } from '@/common/pause'

/** A phone that searches reports what it has found far more often than anybody can read it. */
const PAUSE = 4750

/** How long a printer may take to answer, in milliseconds. One that is switched off may never do so. */
const PATIENCE = 15_000

/** On Android, whoever sees the devices nearby could tell where the phone is. */
async function maySearch() {
  try {
    await checkPermissions(['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION'])
    return true
  } catch {
    hideLoading()
    return confirm({
      message: '为了获取附近蓝牙设备并使用蓝牙打印机，请同意我们获取定位权限',
      confirmButtonText: '同意',
      cancelButtonText: '不同意',
    })
  }
}

const tell = (reason: unknown, otherwise = '') => {
  const message = typeof reason === 'string' && reason ? reason : otherwise
  if (message) showToast(message)
}

/** The label printers beside the phone. */
export function useLabelPrinter() {
  const plugin = shell.bluetoothPrinter
  const paired = shallowRef<BluetoothDevice[]>([])
  const unpaired = shallowRef<BluetoothDevice[]>([])
  let hasLeft = false

  /** What the plugin answers, or a failure when that takes too long. Once the screen was left, it concerns nobody. */
  const answer = <Answer>(
    call: (success: (answer: Answer) => void, failure: (reason: unknown) => void) => void,
    patience?: number,
  ) =>
    new Promise<Answer>((resolve, reject) => {
      const settle =
        <Value>(end: (value: Value) => void) =>
        (value: Value) =>
          void setTimeout(() => hasLeft || end(value))
      call(settle(resolve), settle(reject))
      if (patience) setTimeout(settle(reject), patience)
    })

  async function load() {
    paired.value = []
    if (!plugin) return tell('未找到蓝牙插件')
    showLoading()
    try {
      if (await maySearch()) paired.value = await answer(plugin.list, PATIENCE)
    } catch (reason) {
      tell(reason, '未找到蓝牙设备，请确认蓝牙已打开')
    } finally {
      hideLoading()
    }
  }

  /** The phone then reports that its paired devices have changed. */
  const pair = ({ id }: BluetoothDevice) =>
    plugin && answer((success, failure) => plugin.connect(success, failure, id)).catch(tell)

  /** Prints what the server has made for the printer, unread. */
  async function print({ id }: BluetoothDevice, data: unknown) {
    if (!plugin || hasLeft) return
    showLoading()
    try {
      await answer((success, failure) => plugin.open(success, failure, id), PATIENCE)
    } catch (reason) {
      return tell(reason, '无法连接打印机，请确认打印机已开启并在手机附近')
    } finally {
      hideLoading()
    }
    const printed = answer<string>((success, failure) =>
      plugin.printInstructions(success, failure, data, '1', ''),
    )
    const told = printed.then(tell, reason => tell(reason, '打印失败，请检查打印机后重试'))
    // Many labels take long. Whoever taps again after a while means it.
    await Promise.race([told, pause(PATIENCE)])
  }

  if (plugin) {
    let latest: BluetoothDevice[] = []
    let shownAt = -Infinity
    let isOpen = true
    plugin.bondDeviceslist = () => void load()
    plugin.unbondDeviceslist = devices => {
      latest = devices
      if (isOpen) {
        isOpen = false
        shownAt = Date.now()
        setTimeout(() => (unpaired.value = latest))
      } else {
        isOpen = Date.now() - shownAt > PAUSE
      }
    }
  }
  onBeforeUnmount(() => {
    hasLeft = true
    hideLoading()
    delete plugin?.bondDeviceslist
    delete plugin?.unbondDeviceslist
  })

  return { paired, unpaired, load, pair, print }
}
