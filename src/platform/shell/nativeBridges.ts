/** Posts one message to a native service, which answers through one of the two callbacks. */
export type Exec = (
  success: ((answer: never) => void) | undefined,
  failure: ((message: string) => void) | undefined,
  service: string,
  action: string,
  args: unknown[],
) => void

type Operation<Answer, Args extends unknown[]> = (
  success: (answer: Answer) => void,
  failure: (message: string) => void,
  ...args: Args
) => void

export interface BluetoothDevice {
  id: string
  name?: string
  /** Found over Bluetooth LE. */
  blueType?: 'ble'
}

/** The label printer beside the phone. */
export interface BluetoothPrinter {
  /** The paired devices. */
  list: Operation<BluetoothDevice[], []>
  open: Operation<unknown, [name: string, bleType?: string]>
  close: Operation<unknown, []>
  print: Operation<unknown, [str: string, times: string]>
  innerPrint: Operation<unknown, [str: string, times: string]>
  printExpressArray: Operation<
    unknown,
    [expressArray: unknown[], times: string, isPrintSentCallBack: boolean, bleType?: string]
  >
  printLabelArray: Operation<
    unknown,
    [labelSetting: object, labelArray: unknown[], times: string, bleType?: string]
  >
  printTMSQRcodeArray: Operation<
    unknown,
    [qrCodeSetting: object, qrCodeArry: unknown[], times: string, bleType?: string]
  >
  /** Pairs a classic device. */
  connect: Operation<unknown, [name: string]>
  /** Both answers carry a text for the user. */
  printInstructions: Operation<string, [printData: unknown, times: string, bleType?: string]>
  readDeviceSn: Operation<string, []>
  readDeviceMac: Operation<string, []>

  /** Called by the native side while it searches; a screen sets them. */
  unbondDeviceslist?: (devices: BluetoothDevice[]) => void
  bondDeviceslist?: () => void
  bleDeviceslist?: (devices: BluetoothDevice[]) => void
}

export interface SingleShotScanner {
  singleShoot: Operation<string, []>
}

export interface ServiceVideo {
  openServiceVideo: Operation<
    unknown,
    [ezvizAppKey: string, ezvizAccessToken: string, urlStr: string, otherParamObj: object]
  >
}

/** Each action with the number of arguments that its native side reads by position. */
function bridge<Plugin>(exec: Exec, service: string, actions: Record<string, number>): Plugin {
  const operations = Object.entries(actions).map(([action, count]) => [
    action,
    (success: () => void, failure: () => void, ...given: unknown[]) => {
      const args = Array.from({ length: count }, (_, index) => given[index])
      exec(success, failure, service, action, args)
    },
  ])
  return Object.fromEntries(operations) as Plugin
}

export function bluetoothPrinterBridge(exec: Exec): BluetoothPrinter {
  return bridge(exec, 'BluetoothPrinter', {
    list: 0,
    open: 2,
    close: 0,
    print: 2,
    innerPrint: 2,
    printExpressArray: 4,
    printLabelArray: 4,
    printTMSQRcodeArray: 4,
    connect: 1,
    printInstructions: 3,
    readDeviceSn: 0,
    readDeviceMac: 0,
  })
}

export function scannerBridge(exec: Exec): SingleShotScanner {
  return bridge(exec, 'Scanner', { singleShoot: 0 })
}

export function serviceVideoBridge(exec: Exec): ServiceVideo {
  return bridge(exec, 'ZandoroVideo', { openServiceVideo: 4 })
}
