import type { Entry } from '@/kit/dictionary/dictionary'
import { dictionaryEndpoints } from '@/kit/dictionary/dictionaryEndpoints'

/** Why a piece is a defect or scrap. */
export type InspectionProblem = Entry

export const problemEndpoints = dictionaryEndpoints<InspectionProblem>('basic/inspectionProblem')
