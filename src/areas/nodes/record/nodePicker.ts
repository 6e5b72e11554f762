import { pickerOf } from '@/kit/picker/pickerOf'

/** `<NodePicker v-model="report.node" :nodes label="工序节点" />`; the choice is whole nodes. */
export const NodePicker = pickerOf(
  () => import('./NodeSelect.vue'),
  ({ workProcessName }) => workProcessName,
)
