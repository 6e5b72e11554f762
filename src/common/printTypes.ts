/** All that can be printed, by the name that screens use, with the number that the server knows it by. */
export const PRINT_TYPES = {
  OUTWARD: 800,
  PRODUCE: 801,
  STORE_IN: 802,
  STORE_OUT: 803,
  MATERIAL_IN: 804,
  MATERIAL_OUT: 805,
  FINISHED_IN: 806,
  /** As a receipt. */
  FINISHED_OUT: 807,
  PURCHASE_RETAIL: 808,
  MATERIAL_PICK: 809,
  MATERIAL_RETURN: 810,
  STORE_TRANSFER: 811,
  FINISH_TRANSFER: 812,
  PURCHASE: 813,
  PAYMENT: 814,
  CUTTING: 815,
  PURCHASE_COM: 816,
  BORROW_SAM: 817,
  SHIPMENT_RETURN: 818,
  SALARY: 819,
  NEW_BORROW_SAM: 820,
  /** A finished store-out order as the sheet that goes on the parcel. */
  FINISHED_OUT_IS: 821,
  ACCOUNT: 822,
  ED_TICKET: 900,
  GOOD_BAR_CODE: 901,
  SKU_BAR_CODE: 902,
  MATERIAL_BAR_CODE: 903,
  MATERIAL_SKU_BAR_CODE: 904,
  CARE_LABEL: 905,
  REPAIR_ED_TICKET: 906,
} as const

export type PrintType = keyof typeof PRINT_TYPES

const names = Object.keys(PRINT_TYPES) as PrintType[]

export const printTypeOf = (code: number) => names.find(name => PRINT_TYPES[name] === code)

export type BarcodeType = 'GOOD_BAR_CODE' | 'SKU_BAR_CODE' | 'MATERIAL_BAR_CODE' | 'MATERIAL_SKU_BAR_CODE'

type OtherType =
  'PAYMENT' | 'ACCOUNT' | 'CUTTING' | 'SALARY' | 'ED_TICKET' | 'CARE_LABEL' | 'REPAIR_ED_TICKET'

/** What has a document's number, and is printed by that alone. */
export type DocumentPrintType = Exclude<PrintType, BarcodeType | OtherType>

/** Labels for one style, material or SKU. */
export interface BarcodePrintItem {
  /** Copies. */
  times: number
  goodsId?: number
  goodsSkuId?: number
  materialId?: number
  materialSkuId?: number
}

/** What a screen wants to have printed. */
export type PrintHubOrder =
  | { orderType: DocumentPrintType; orderSn: string }
  | {
      orderType: 'PAYMENT' | 'ACCOUNT'
      orderSn: string
      /** The supplier. */
      id: number
    }
  | {
      orderType: 'CUTTING'
      /** The production order. */
      orderSn: string
      /** The cutting record. */
      id: number
    }
  | {
      orderType: 'ED_TICKET'
      /** The cutting record. */
      id: number
      /** Numbers of its bundles. */
      bundleSnList: (string | number)[]
    }
  | {
      orderType: 'CARE_LABEL'
      /** The cutting record. */
      id: number
      bundleSnList: CareLabels[]
    }
  | {
      orderType: 'REPAIR_ED_TICKET'
      /** Lines of the repair order. */
      dtIds: number[]
    }
  | { orderType: BarcodeType; goodsList: BarcodePrintItem[] }
  | {
      orderType: 'SALARY'
      orderSn: 0
      /** Which wages: the worker, the month as YYYYMM, and what else the screen was filtered by. */
      params: { userId: number; month: number | string; type: 1; [filter: string]: unknown }
    }

/** Labels for the pieces of one bundle. */
export interface CareLabels {
  /** Of the bundle. */
  sn: string | number
  /** Pieces. */
  number: number
}
