import { defineAsyncComponent } from 'vue'

export * from './repairCounts.api'
export * from './problems/problems.api'
export { DefectReasonPicker, problems } from './problems/problems'
export * from './inspections/inspection'
export * from './inspections/inspections.api'
export { InspectionPicker } from './inspections/inspectionPicker'
export { newInspectionLine, storedLine, type InspectionLine } from './inspections/inspectionLines'
export * from './results/counts'
export * from './results/qualityLine'
export * from './repairs/repairs.api'
export type * from './repairs/repair'
export { ORDER_TYPE, PROCESS_DONE, REPAIR_ORDER_STATUS, REPAIR_PROCESS_STATUS } from './repairs/repair'
export * from './rework/rework'
export * from './rework/rework.api'
export * from './statistics/inspectionStatistics.api'

/** What was found of each colour and size; typed numbers go into the lines, the model. */
export const ResultSummary = defineAsyncComponent(() => import('./results/ResultSummary.vue'))
/** The lines one by one; `columns` from `LINE_COLUMNS`. */
export const LineTable = defineAsyncComponent(() => import('./results/LineTable.vue'))
/** Style, picture and number: `<DocumentStyle :goods linked />`. */
export const DocumentStyle = defineAsyncComponent(() => import('./results/DocumentStyle.vue'))
