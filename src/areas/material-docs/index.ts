export * from './picking/picking.api'
export { materialUses, preCutNumber, type MaterialUses } from './precut/preCut'
