import { command } from '@/api/endpoint'

/** `id` is the user's copy of the message, `msgId` the message itself; `readChannel` 2 is a link from outside. */
export const updateMessageReadAndAlert = command<
  void,
  { id?: number | string; msgId?: number | string; readChannel?: 2 }
>('push/message/updateMessageReadAndAlert', { changes: false })
