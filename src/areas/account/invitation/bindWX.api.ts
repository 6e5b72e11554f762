import { endpoint } from '@/api/endpoint'

export const getSupplierQrCodeTicket = endpoint<
  { qrCodeUrl: string },
  void,
  { qrCodeType: 0; scenesParamStr: string }
>('supplier/getSupplierQrCodeTicket')
